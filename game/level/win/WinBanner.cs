namespace Talmoria;

/// <summary>The banner that tells of the win; it falls onto the board.</summary>
public sealed class WinBanner : Component
{
    private const int Height = 69;
    private const int Bounce = 22;
    private const float Fall = 380;

    /// <summary>The banner itself, which carries its title.</summary>
    public Rig animStarCongratulation = null!;

    private GameObject title = null!;

    public static WinBanner AddTo(GameObject results)
    {
        var root = results.Area("Banner", GameWin.BoardX, Height + Fall, 0, 0);
        return root.Add<WinBanner>(banner =>
        {
            banner.animStarCongratulation = root.Area("Ribbon", 0, 0, 0, 0).Add<Rig>(static ribbon => ribbon.DataName = "rigs/banner");
            banner.title = root.Area("Title", 0, 0, 0, 0);
            banner.title.Term("Result/Won", 0, 0, 520, 66, 48, "Pink");
            root.SetActive(false);
        });
    }

    /// <summary>Falls; the cannons go off with it, and the cook takes her place.</summary>
    public void Drop(GameObject cannons, GameObject cook)
    {
        GameObject.SetActive(true);
        animStarCongratulation.SetAnimation("animBannerCongratulation", false);
        GameObject.Add<EffectGameWin>(fall => (fall.x, fall.yStart, fall.yEnd, fall.starFly, fall.spineChar) = (GameWin.BoardX, Height - Bounce, Height, cannons, cook));
    }

    protected override void OnLateFrame() => animStarCongratulation.Carry("title", title);
}
