namespace Talmoria;

/// <summary>A chosen booster that flies to its sign on the top bar when the level begins.</summary>
public sealed class BoostpriceEffect : Component
{
    // Boosters that were chosen together fly one after the other.
    private const float Stagger = 0.12f;

    private static readonly Vector2 posJump = new Vector2(6.24f, -1.47f) * Screen.UnitsPerWorld;

    /// <summary>The sign to fly to: 1 double coins, 2 no burn, 3 helping hand.</summary>
    public int ID;

    /// <summary>The effect of a booster, to be copied.</summary>
    public static GameObject Create(int booster)
    {
        var root = new GameObject("BoosterInUse");
        root.Add<Sorting>(static sorting => sorting.Layer = "Popup");
        root.Add<BoostpriceEffect>(effect => effect.ID = booster switch { 3 => 1, 1 => 2, _ => 3 });
        root.Icon(RewardPictures.Of(booster), 0, 0, 90, 90);
        root.Add<Effect>(static trail => trail.DataName = "trail_gold");
        return root;
    }

    protected override void OnStart()
    {
        if (TopBar.instance is not { } bar) return;
        var sign = ID switch { 1 => bar.x2Coin, 2 => bar.noFire, 3 => bar.Boost26, _ => null };
        if (sign == null) return;
        GameObject.TweenPath([GameObject.Position, posJump, sign.Position], 1, false).Ease(Ease.InQuad).Delay(ID * Stagger).OnDone(() =>
        {
            sign.SetActive(true);
            Effects.Play("booster_used", sign.Position, GameObject.Parent!);
            GameObject.SetActive(false);
        });
    }
}
