using System.Numerics;

namespace Talmoria;

/// <summary>Times, strengths and sizes with which all popups open and close; times in seconds.</summary>
public static partial class GameSupportUI
{
    public const float timeStart = 0.5f;
    public const float timeStart2 = 0.2f;
    public const float timeClose = 0.1f;
    public const float timeFade = 0.4f;
    public const float fadeAmount = 0.87f;
    public const float fadeAmount0 = 0;
    public const float fadeAmount1 = 1;
    public const float valueAlphaBlack = 0.87f;
    public const float timeChangeAlphaBlack = 0.5f;

    public static readonly Vector2 endScale = new(0.7f);
    public static readonly Vector2 startScale = new(1.02f);
    public static readonly Vector2 realScale = new(1);
}
