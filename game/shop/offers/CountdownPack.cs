namespace Talmoria;

/// <summary>
/// A pack of the shop's table that each restaurant offers for some hours from the moment in which it was first seen there.
/// Who closes it in a level goes back to the map; who takes it plays on.
/// </summary>
public abstract class CountdownPack(int row, int hours, string window, string mark) : IAPBase
{
    /// <summary>Coins, gems and boosters of its row.</summary>
    protected IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents { get; } = Offer.Contents(ConnectDB._tableShop.GetValueOrDefault(row) ?? new TableShop());

    protected override TimeSpan Left => Period.Left;

    private SaleWindow Period => new($"{window}{GameSetting.IDRestaurant}");

    protected override void ClickClose()
    {
        base.ClickClose();
        if (UIGameplayManager.Instance != null) UIGameplayManager.Loading();
    }

    protected override void OnWake()
    {
        if (Period.End == null) Period.Open(hours);
        base.OnWake();
    }

    protected override void OnTaken() => StoredSettings.SetText($"{mark}{GameSetting.IDRestaurant}", "OK");
}
