namespace Talmoria;

public static partial class GameSetting
{
    private const float BackdropAlpha = 0.85f;

    /// <summary>Darkens the backdrop of a popup from nothing to a strength; 0 takes the usual one.</summary>
    public static void setAlphaBlack(GameObject ob, float value)
    {
        if (ob.Get<Image>() is not { } image) return;
        image.Alpha = 0;
        image.TweenAlpha(value == 0 ? BackdropAlpha : value, GameSupportUI.timeChangeAlphaBlack);
    }
}
