namespace Talmoria;

/// <summary>The bar above the map with the player's coins, gems and hearts.</summary>
public sealed partial class TopBarMap : Component
{
    private static Instance<TopBarMap> instance;

    public static TopBarMap? Instance => instance.Value;

    /// <summary>Shows the coins and gems of now.</summary>
    public void updateCoinGem() { }

    /// <summary>Counts to the coins and gems of now.</summary>
    public void UpdateCoinsGemEffect() { }

    public void ShowSetting()
    {
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitSetting();
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
