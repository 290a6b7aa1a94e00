namespace Talmoria;

// Where the player goes from the map.
public sealed partial class ButtonMap
{
    private const int LevelOfShop = 8;

    /// <summary>Whether the map leads to the shop. Beginners first get to know what is sold there; what they need earlier opens it by itself.</summary>
    public static bool IsShopOpen => GameData.OnGetLevel(1) >= LevelOfShop;

    public static MapButton Shop() => new(MapEdge.Lower, 10, "shop", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnShop, null))
    {
        Title = "Shop/Title",
        IsOn = static () => IsShopOpen,
        HasNews = static () => ShopController.HasGift,
        NewsTerm = "Free",
    };

    public static MapButton WorldMap() => new(MapEdge.Lower, 40, "world_map", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnMap, null))
    {
        IsOn = static () => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_WORLD_MAP,
    };

    public static MapButton Settings() => new(MapEdge.Corner, 10, "settings", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnSetting, null));
}
