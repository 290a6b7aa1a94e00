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
        var root = results.Area("Banner", 0, 0, 0, 0);
        return root.Add<WinBanner>(banner =>
        {
            banner.animStarCongratulation = root.Area("Ribbon", 0, 0, 0, 0).Add<Rig>(static ribbon => ribbon.DataName = "rigs/banner");
            banner.title = root.Area("Title", 0, 0, 0, 0);
            banner.title.Term("Result/Won", 0, 0, 520, 66, 48, "Pink");
        });
    }

    /// <summary>Falls; the cannons go off with it, and the cook takes her place.</summary>
    public void Drop(GameObject cannons, GameObject cook)
    {
        animStarCongratulation.GameObject.SetActive(true);
        title.SetActive(true);
        animStarCongratulation.SetAnimation("animBannerCongratulation", false);
        GameObject.Add<EffectGameWin>(fall => (fall.x, fall.yStart, fall.yEnd, fall.starFly, fall.spineChar) = (GameWin.BoardX, Height - Bounce, Height, cannons, cook));
    }

    /// <summary>Gets ready for the next win.</summary>
    public void Reset()
    {
        Get<EffectGameWin>()?.Destroy();
        GameObject.LocalPosition = new Vector2(GameWin.BoardX, Height + Fall);
        animStarCongratulation.GameObject.SetActive(false);
        title.SetActive(false);
    }

    protected override void OnLateFrame() => animStarCongratulation.Carry("title", title);
}
