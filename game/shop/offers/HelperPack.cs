namespace Talmoria;

/// <summary>Offers gems and some boosters of the kind that the player needs.</summary>
public sealed class HelperPack : IAPBase
{
    protected override Offer Offered => new(GameConstan.IAP_HELPER_PACK, "HELPER_PACK", "IAP_HELPER_PACK",
        [(REWARD_TYPE.Gems, GameSetting.GemHelperPack), .. Helper.Select(static booster => (booster, GameSetting.QuatityBoostHelperPack))]);

    private static REWARD_TYPE[] Helper => StoredSettings.GetInt("Helper") switch
    {
        1 => [REWARD_TYPE.SupperCook],
        2 => [REWARD_TYPE.CookDouble],
        3 => [REWARD_TYPE.DoubleCoins],
        4 => [REWARD_TYPE.Patiance],
        _ => [],
    };

    public override NamePopups GetNamePopup() => NamePopups.HelperPack;

    protected override void OnTaken() { }

    [Template("Prefabs/HelperPack")]
    private static GameObject Build() => Build<HelperPack>("HelperPack/Title", "mystery_gift", Tone.Green, Tone.Blue);
}
