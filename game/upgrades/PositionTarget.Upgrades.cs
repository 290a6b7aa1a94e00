namespace Talmoria;

// The places on the upgrade screen and its popups.
public static partial class PositionTarget
{
    /// <summary>The things of the first restaurant for which there are coins when the second lesson about upgrades begins; it improves the first one.</summary>
    public const int JuiceMachine = 1;

    public const int DonutDough = 4;

    public static GameObject? ItemUpgrade => UpgradeController.Instance?.Recommended()?.GameObject;

    public static GameObject? ItemMachineJuice => Tile(JuiceMachine);

    public static GameObject? ItemDonut => Tile(DonutDough);

    public static GameObject? ButtonCloseUpgrade => UpgradeController.Instance?.btnClose.GameObject;

    public static GameObject? InfoUpgrade => Info?.LstInfo;

    public static GameObject? ClickUpgrade => Info?.btnUpgrade.GameObject;

    public static GameObject? ImgOto => Info?.imgCar.GameObject;

    public static GameObject? HandImgOto => ImgOto;

    public static GameObject? BtnGetNow => Info?.btnGetnowGem.GameObject;

    public static GameObject? HandBtnGetNow => BtnGetNow;

    public static GameObject? BtnItemDelivered => ItemUpgradeDone.instance?.btnOK.GameObject;

    private static InfoUpgrade? Info => Talmoria.InfoUpgrade.Instance;

    private static GameObject? Tile(int item) => UpgradeController.Instance?.LstItemUpgrade.Find(tile => tile.id == item)?.GameObject;
}
