namespace Talmoria;

/// <summary>The coins that a combo brings, shown for a moment on its effect.</summary>
public sealed class FlyEffectComobo : Component
{
    /// <summary>The amount is there before its plate can be seen.</summary>
    private const float PlateTime = 0.2f;

    public Image imgCoin = null!;
    public Label txtNumCombo = null!;

    /// <summary>The coins of the combo.</summary>
    public int numCombo;

    public void SetUI()
    {
        txtNumCombo.Text = $"+ {numCombo}";
        Show(true);
    }

    // The number stays while a lesson holds the effect.
    public void FlyEffect()
    {
        if (Get<Rig>() is { TimeScale: 0 }) Delay(FlyEffect, 0.5f);
        else Show(false);
    }

    protected override void OnStart()
    {
        imgCoin.PictureName = RewardPictures.CoinOf(GameSetting.IDWorldMap);
        Delay(SetUI, PlateTime);
        Delay(FlyEffect, 1.5f);
    }

    private void Show(bool isShown)
    {
        imgCoin.GameObject.SetActive(isShown);
        txtNumCombo.GameObject.SetActive(isShown);
    }
}
