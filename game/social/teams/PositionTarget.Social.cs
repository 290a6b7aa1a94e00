namespace Talmoria;

// The places of teams.
public static partial class PositionTarget
{
    public static GameObject? ButtonSocial => ButtonMap.Instance?.BringForward("friends");

    public static GameObject? btnAskHeartSocial => ChatController.instance?.btnAskHeart is { Interactable: true } ask ? ask.GameObject : null;
}
