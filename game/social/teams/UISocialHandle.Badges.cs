using System.Globalization;

namespace Talmoria;

// A team's badge is one number: two digits each for shape, icon and the colours of edge, middle and icon. Older ones end before the icon's colour.
public sealed partial class UISocialHandle
{
    private const int ShortestCode = 4;
    private const int WholeCode = 9;

    /// <summary>The icon's colour of the badge that was read last; shorter codes take it over.</summary>
    public int indexIconColor { get; private set; }

    /// <summary>Draws the badge of a code; one that is too short changes nothing.</summary>
    public void ConvertAvatarTeam(int idAvatar, ItemBadgeController itemBadge)
    {
        var length = idAvatar.ToString(CultureInfo.InvariantCulture).Length;
        if (length < ShortestCode) return;
        if (length >= WholeCode)
        {
            indexIconColor = idAvatar % 100;
            idAvatar /= 100;
        }
        // A list may have shown another team there.
        itemBadge.typeIconColor = TYPE_BADGE_COLOR.None;
        itemBadge.SetUiBadge(
            (TYPE_BADGE_BG)(idAvatar / 1_000_000), (TYPE_BADGE_ICON)(idAvatar / 10_000 % 100), (TYPE_BADGE_COLOR)(idAvatar / 100 % 100),
            (TYPE_BADGE_COLOR)(idAvatar % 100), (TYPE_BADGE_COLOR)indexIconColor);
    }
}
