namespace Talmoria;

/// <summary>The boosters in use; each appears when it has flown here.</summary>
public sealed class BoosterSigns : Component
{
    private const float Size = 52;

    public GameObject noFire = null!;
    public GameObject x2Coin = null!;
    public GameObject Boost26 = null!;
    public Button btnInfoBoost1 = null!;
    public Button btnInfoBoost3 = null!;
    public Button btnInfoBoost26 = null!;

    /// <summary>Where they begin, counted from the edge of the screen.</summary>
    public float LeftEdge => Boost26.LocalPosition.X;

    public static BoosterSigns AddTo(GameObject corner) => corner.Add<BoosterSigns>(signs =>
    {
        (signs.noFire, signs.btnInfoBoost1) = Sign(corner, BoosterId.NoBurn, "InfoNoBurn");
        (signs.x2Coin, signs.btnInfoBoost3) = Sign(corner, BoosterId.DoubleCoins, "InfoX2");
        (signs.Boost26, signs.btnInfoBoost26) = Sign(corner, BoosterId.HelpingHand, "BoostInfo_26");
    });

    /// <summary>Stands closer together on narrow windows.</summary>
    public void Fit()
    {
        var isNarrow = GameSetting.isSceneIPAD;
        Boost26.LocalPosition = new Vector2(isNarrow ? -240 : -320, -40);
        noFire.LocalPosition = new Vector2(isNarrow ? -180 : -250, -40);
        x2Coin.LocalPosition = new Vector2(isNarrow ? -130 : -180, -40);
    }

    private static (GameObject Root, Button Button) Sign(GameObject corner, int booster, string term)
    {
        var sign = corner.Area($"Booster{booster}", 0, 0, Size, Size);
        sign.Fill("ui/boost/slot_chosen", 0, 0, Size, Size, 0.5f);
        sign.Icon(RewardPictures.Of(booster), 0, 1, 42, 42);
        sign.SetActive(false);
        var button = sign.InfoButton();
        button.Explain(term);
        return (sign, button);
    }
}
