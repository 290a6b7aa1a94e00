using System.Globalization;

namespace Talmoria;

/// <summary>A friend with the world and level that decide the ranking.</summary>
public sealed class FriendsItem : FriendRow
{
    public const string Path = "Prefabs/Social/FriendsItem";

    private const int TermBeforeWorlds = 4;

    private Label txtMapName = null!;
    private Label txtLevel = null!;

    /// <summary>How far a friend has come; later worlds count more than all levels before them.</summary>
    public static (int World, int Level) ProgressOf(InfoFriends friend) =>
        (Math.Max(1, friend.map), int.TryParse(friend.level, CultureInfo.InvariantCulture, out var level) ? Math.Max(1, level) : 1);

    protected override void ShowProgress(InfoFriends friend)
    {
        var (world, level) = ProgressOf(friend);
        txtMapName.Bind($"Map{TermBeforeWorlds + world}");
        txtLevel.Text = $"{Localization.Translate("Level")} {level}";
    }

    [Template(Path)]
    private static GameObject Build() => Build<FriendsItem>(static (item, row) =>
    {
        item.txtMapName = row.Text("", 240, 20, 170, 32, 22);
        item.txtLevel = row.Text("", 240, -14, 170, 40, 28);
    });
}
