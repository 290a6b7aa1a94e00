/*
 * Describes the buttons for shop, world map and settings, whose taps only dispatch an event and
 * leave the opening to its listeners.
 */
namespace Talmoria;

// Where the player goes from the map.
public sealed partial class ButtonMap
{
    /// <summary>
    /// The lowest order at this edge puts it next to the play button, at x = -170; the world map
    /// follows at -264.
    /// </summary>
    public static MapButton Shop() => new(MapEdge.Lower, 10, "shop", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnShop, null))
    {
        Title = "Shop/Title",
        HasNews = static () => ShopController.HasGift,
        NewsTerm = "Free",
    };

    public static MapButton WorldMap() => new(MapEdge.Lower, 40, "world_map", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnMap, null))
    {
        Title = "WorldMap/Title",
        Level = GameSetting.LEVEL_UNLOCK_WORLD_MAP,
    };

    public static MapButton Settings() => new(MapEdge.Corner, 10, "settings", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnSetting, null));
}
