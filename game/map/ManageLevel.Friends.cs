using System.Globalization;

namespace Talmoria;

// Friends of the social network stand at the levels that they have reached.
public sealed partial class ManageLevel
{
    /// <summary>Shows where the friends are; of several at one level the best one.</summary>
    public void ShowFriends()
    {
        foreach (var node in Nodes.Values) node.Get<DragSelectLevel>()?.HideFriend();
        foreach (var friend in GameSetting._lstInfoFriends.Values.Where(static friend => friend.map == GameSetting.IDWorldMap).OrderBy(static friend => friend.star))
        {
            if (int.TryParse(friend.level, CultureInfo.InvariantCulture, out var level)) NodeOf(level)?.Get<DragSelectLevel>()?.ShowFriendLevel(friend);
        }
    }
}
