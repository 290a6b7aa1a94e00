namespace Talmoria;

/// <summary>Welcomes the player to the restaurant that was reached last.</summary>
public sealed class IAPWelcomePack : IAPBase
{
    /// <summary>The level of world 1 from which on it is offered.</summary>
    public const int FirstLevel = 17;

    private const int Packs = 4;

    private Label txtHeader = null!;

    /// <summary>The packs, which the restaurants take in turn.</summary>
    public static Dictionary<int, PackItem> dicItem => ConnectDB.Table<Dictionary<int, PackItem>>("ZoneOffer");

    /// <summary>The pack that was shown last; 0 when there has been none.</summary>
    public static int showPack
    {
        get => StoredSettings.GetInt("ShowWelcomePack");
        private set => StoredSettings.SetInt("ShowWelcomePack", value);
    }

    /// <summary>Whether the pack of this restaurant is still to be had.</summary>
    public static bool IsOn => GameData.OnGetLevel(1) >= FirstLevel && Wallet.BUY_WELCOMEPACK == 0;

    protected override Offer Offered => Offer.Of(dicItem.GetValueOrDefault(showPack) ?? new PackItem(), $"WELCOME_PACK_0{showPack}");

    /// <summary>Offers by itself a pack that was never shown, or that of a restaurant whose first level was just won.</summary>
    [MapPopup(MapMoment.DrawnOffer, 2)]
    [MapPopup(MapMoment.Offer, 30)]
    public static bool Welcome()
    {
        if (!IsOn || showPack != 0 && !UIMapHandle.showWelComePack) return false;
        UIMapHandle.showWelComePack = false;
        UIController.Instance?.InitWelcomePack();
        return true;
    }

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    protected override void OnWake()
    {
        var world = DataManager.GetInstance().GetNewestMapId();
        var restaurant = MapData.RestaurantAt(world, GameData.OnGetLevel(world));
        showPack = (restaurant + Packs - 1) % Packs + 1;
        base.OnWake();
        Picture.PictureName = $"feature/offer/zone_offer_{showPack}";
        txtHeader.Text = ResMap.dicRestaurant[restaurant].Name;
    }

    protected override void OnTaken() => Wallet.BUY_WELCOMEPACK = 1;

    [Template("Prefab/IAPPopup/IAPWelcomePack")]
    private static GameObject Build() => Build<IAPWelcomePack>("WelcomePack/Title", "zone_offer_1", Tone.Blue, Tone.Orange, static (window, popup) =>
    {
        popup.txtHeader = window.Panel.Text("", -206, -160, 380, 46, 36, "Blue");
    });
}
