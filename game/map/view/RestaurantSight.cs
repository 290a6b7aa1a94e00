/*
 * Chooses what a restaurant looks like from the saved data each time Refresh is called: the
 * building site, the open house, or the starred picture once all stars are reached. Create sets
 * the look and the key counter, on which the other members depend.
 */
namespace Talmoria;

/// <summary>A restaurant on the map, from the building site to the one with all its stars.</summary>
public sealed partial class RestaurantSight : MapSight
{
    private const float CrownFoot = 34 / 560f;

    private MapThing look = null!;
    private IconCounter progress = null!;

    /// <summary>The restaurant's number.</summary>
    public int Restaurant => look.id;

    /// <summary>
    /// Restaurant 1 is open from the start, whatever is stored for it.
    /// </summary>
    public bool IsOpen => look.id == 1 || DataManager.GetInstance().GetDataRes(look.id).UnlockRes.Length > 0;

    public static RestaurantSight Create(GameObject parent, MapThing thing, Vector2 place) =>
        Create<RestaurantSight>(parent, $"Restaurant{thing.id}", place, thing.s, new Vector2(230, 270), sight =>
        {
            sight.look = thing;
            sight.progress = sight.GameObject.Counter("ui/reward/key", 0, 0, 132, height: 38);
            sight.progress.Root.LocalPosition = new Vector2(0, 14);
        });

    public override void Refresh()
    {
        if (isOpening) return;
        if (!IsOpen) ShowFigure(look.build);
        else if (GameSetting.CheckFullStarRes(look.id)) ShowPicture(look.starred, CrownFoot);
        else ShowFigure(look.open);
        // With LevelStart 41 and 25 keys the counter reads 25/40. A restaurant without an entry
        // counts as starting at level 1, which hides the counter.
        var first = ResMap.dicRestaurant.GetValueOrDefault(look.id)?.LevelStart ?? 1;
        progress.Root.SetActive(!IsOpen && first > 1);
        progress.Text.Text = $"{DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap)}/{first - 1}";
    }
}
