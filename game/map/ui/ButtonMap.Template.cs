/*
 * Builds the ButtonMap: a list at either side, the row with the play button at the lower edge and
 * another row in the upper right corner. Described gathers the descriptions by reflection, sorted
 * for one edge, and Add turns them into views. These go by name into buttons, where Find looks,
 * and by group into lists or rows, which Invoke1Dong refreshes. Group notes where its buttons rest
 * and where they slide when hidden.
 */
using System.Reflection;

namespace Talmoria;

public sealed partial class ButtonMap
{
    public const string Path = "Map/Buttons";
    public const string DecorationPath = "Decoration/Buttons";

    /// <summary>What the buttons beside the map take of its width.</summary>
    public const float ColumnWidth = 140;

    /// <summary>The height up to which the lower buttons reach.</summary>
    public const float TopOfDock = DockTop + DockPlace - Screen.Height / 2;

    private const float ListDistance = 70;
    private const float ListTop = 76;
    private const float ColumnStep = 124;
    private const float WidthOfUnfolded = 390;
    private const float DockHeight = 160;
    /// <summary>
    /// Upper edge of the ground, counted from its group. As the group stands 53 above the screen's
    /// lower edge, the ground ends at 56 + 53 = 109, which TopOfDock counts from the middle of the
    /// screen.
    /// </summary>
    private const float DockTop = 56;
    private const float DockPlace = 53;
    /// <summary>
    /// Counted from the group, which stands 140 left of the screen's edge, so the ground reaches
    /// 180 - 140 = 40 past it.
    /// </summary>
    private const float DockRight = 180;

    /// <summary>
    /// A public static method of this class that returns MapButton becomes a button without being
    /// registered. It must take no parameters, since Described invokes it with none.
    /// </summary>
    private static readonly MethodInfo[] Descriptions =
    [
        .. typeof(ButtonMap).GetMethods(BindingFlags.Static | BindingFlags.Public).Where(static method => method.ReturnType == typeof(MapButton)),
    ];

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("ButtonMap");
        root.Stretch();
        return root.Add<ButtonMap>(panel =>
        {
            panel.lists.Add(panel.List(root, 0, Described(MapEdge.Left)));
            panel.lists.Add(panel.List(root, 1, Described(MapEdge.Right)));
            panel.Row(root, Described(MapEdge.Lower));
            panel.Corner(root, Described(MapEdge.Corner));
        }).GameObject;
    }

    /// <summary>What lies under buttons, so that nobody taps the road between them.</summary>
    internal static GameObject Ground(GameObject group)
    {
        var picture = group.Fill("ui/panel/dock", 0, 0, 0, 0);
        picture.TakesTaps = true;
        return picture.GameObject;
    }

    /// <summary>
    /// Invokes the whole set again for every edge and then keeps what matches, so a description
    /// must not do anything beyond describing.
    /// </summary>
    private static IEnumerable<MapButton> Described(MapEdge edge) =>
        Descriptions.Select(static describe => (MapButton)describe.Invoke(null, null)!).Where(button => button.Edge == edge).OrderBy(static button => button.Order);

    private MapButtonList List(GameObject root, float side, IEnumerable<MapButton> described)
    {
        // The side is also the anchor: 0 is left, 1 is right. At the left the group rests 70
        // inwards and slides 390 outwards; the right mirrors this.
        var inwards = side == 0 ? 1 : -1;
        var group = Group(root, new Vector2(side, 1), new Vector2(inwards * ListDistance, -ListTop), new Vector2(-inwards * WidthOfUnfolded, 0));
        return new MapButtonList(group, inwards * ColumnStep, [.. described.Select(button => Add(group, button, SideButton))]);
    }

    private void Corner(GameObject root, IEnumerable<MapButton> described)
    {
        var group = Group(root, Vector2.One, new Vector2(-47, -39), new Vector2(0, 150));
        // The first button stands on the group's own place, the next 76 further left. Invoke1Dong
        // passes over buttons that are off, so they leave no gap.
        rows.Add(([.. described.Select(button => Add(group, button, CornerButton))], Vector2.Zero, -76));
    }

    // The way into the next level stands at the right end of the lower edge, what the player builds on beside it.
    private void Row(GameObject root, IEnumerable<MapButton> described)
    {
        var group = Group(root, new Vector2(1, 0), new Vector2(-140, DockPlace), new Vector2(0, -150));
        // The size of 0 doesn't last: FitDock stretches the ground on each refresh to the leftmost
        // active child of this group.
        dock = Ground(group);
        btnPlay = group.WideButton("", 0, 0, 226, click: ClickPlayButton, height: 82);
        btnPlay.GameObject.Name = "Play";
        btnPlay.GameObject.Text("", 0, 4, 190, 60, 34, "Green");
        btnPlay.GameObject.Add<AnimationsMapButon>();
        rows.Add(([.. described.Select(button => Add(group, button, BottomButton))], new Vector2(-170, 11), -BottomDistance));
    }

    private GameObject Group(GameObject root, Vector2 anchor, Vector2 place, Vector2 away)
    {
        var group = root.Area("Group", place.X, place.Y, 1, 1);
        group.Anchor = anchor;
        // Set once more because the place counts from the anchor, which has just changed.
        group.AnchoredPosition = place;
        groups.Add((group, place, away));
        return group;
    }

    /// <summary>
    /// Names must be unique: a second button of the same name would take the first one's entry, and
    /// Find would miss the first.
    /// </summary>
    private MapButtonView Add(GameObject parent, MapButton button, float size) => buttons[button.Name] = new MapButtonView(parent, button, size);
}
