/*
 * Hangs a curtain at the left, right and upper edge, colours them and moves them in. AddTo fills
 * the two lists that the other methods run through: curtains, with the offset each one starts
 * from, and cloth, with the pictures that take the colour. Dye and SlideIn don't depend on each
 * other, and both can be repeated for another win.
 */
namespace Talmoria;

/// <summary>The curtains hang in the colours of the restaurant, and slide in when the stage opens.</summary>
public sealed class WinCurtains : Component
{
    private const float Slide = 280;

    /// <summary>Two colours for each restaurant; they take turns.</summary>
    private static readonly Color[][] Cloths =
    [
        Colors("#E03A70", "#1FA38C"), Colors("#2E8BDB", "#F9922A"), Colors("#1595B0", "#E2503E"), Colors("#8149CC", "#D63F92"),
        Colors("#23978A", "#7D58C9"), Colors("#E0662B", "#2F78CC"), Colors("#3C9A4B", "#C33F3A"), Colors("#D9402F", "#5E9E2E"),
    ];

    private readonly List<(GameObject Object, Vector2 From)> curtains = [];
    private readonly List<Image> cloth = [];

    public static WinCurtains AddTo(GameObject root)
    {
        var stage = root.Area("Curtains", 0, 0, 0, 0);
        stage.Stretch();
        return stage.Add<WinCurtains>(static curtains =>
        {
            curtains.Sew(curtains.Hang("Left", new Vector2(0, 0.5f), new Vector2(-Slide, 0)), "stage/curtain_side", 103, 0);
            var right = curtains.Hang("Right", new Vector2(1, 0.5f), new Vector2(Slide, 0));
            // Mirrors all that hangs below it, so the same picture and the same offset of 103
            // point inwards from the right edge too.
            right.LocalScale = new Vector2(-1, 1);
            curtains.Sew(right, "stage/curtain_side", 103, 0);
            var top = curtains.Sew(curtains.Hang("Top", new Vector2(0.5f, 1), new Vector2(0, 100)), "stage/curtain_top", 0, -12);
            top.Size = top.Size with { X = 1700 };
        });
    }

    /// <summary>Takes the colour of this win.</summary>
    public void Dye()
    {
        // Restaurant 0 gets the first pair, and after the eighth the pairs start again: restaurant
        // 10 takes 9 % 8 = 1. The counter of wins then picks one of the two.
        var color = Cloths[Math.Max(0, GameSetting.IDRestaurant - 1) % Cloths.Length][GameSetting._NumberWinAds % 2];
        foreach (var picture in cloth) picture.Color = color;
    }

    public void SlideIn()
    {
        foreach (var (curtain, from) in curtains)
        {
            curtain.AnchoredPosition = from;
            curtain.TweenAnchoredPosition(Vector2.Zero, 0.4f).Ease(Ease.OutBack).RealTime();
        }
    }

    private GameObject Hang(string name, Vector2 anchor, Vector2 from)
    {
        var curtain = GameObject.Area(name, 0, 0, 0, 0);
        curtain.Anchor = anchor;
        curtains.Add((curtain, from));
        return curtain;
    }

    // The cloth takes any colour; its light and its gold lie above it.
    private GameObject Sew(GameObject parent, string picture, float x, float y)
    {
        var sewn = parent.Picture(picture, x, y);
        cloth.Add(sewn);
        // Stretched to the cloth, so the trim follows when AddTo widens the top to 1700.
        sewn.GameObject.Fill(picture + "_trim", 0, 0, 0, 0).GameObject.Stretch();
        return sewn.GameObject;
    }

    private static Color[] Colors(string first, string second) => [Color.Parse(first), Color.Parse(second)];
}
