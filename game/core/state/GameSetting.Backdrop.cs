namespace Talmoria;

public static partial class GameSetting
{
    private const float BackdropAlpha = 0.85f;

    /// <summary>Darkens the backdrop of a popup from nothing to a strength; 0 takes the usual one.</summary>
    public static void setAlphaBlack(GameObject ob, float value)
    {
        if (ob.Get<Image>() is not { } image) return;
        image.Alpha = BackdropAlpha * PopupExit.TakeDarkness();
        image.TweenAlpha(value == 0 ? BackdropAlpha : value, GameSupportUI.timeChangeAlphaBlack);
    }

    /// <summary>Lets a backdrop fade away.</summary>
    public static void HideBlack(GameObject ob, float value) => ob.Get<Image>()?.TweenAlpha(0, 0.2f);
}
