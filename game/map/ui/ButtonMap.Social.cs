namespace Talmoria;

// Other players.
public sealed partial class ButtonMap
{
    public static MapButton Friends() => new(MapEdge.Lower, 30, "friends", static () => EventDispatcher.Instance.Dispatch(EventName.clickBtnSocial, null))
    {
        Template = "Prefabs/UISocial",
        Level = GameSetting.LEVEL_UNLOCK_SOCIAL,
    };

    public static MapButton Mail() => new(MapEdge.Corner, 20, "mail", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnMail, null))
    {
        Template = "Prefabs/UIMailbox",
    };
}
