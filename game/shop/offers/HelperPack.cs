namespace Talmoria;

/// <summary>Offers gems and some boosters of the kind that the player needs.</summary>
public sealed class HelperPack : IAPBase
{
    /// <summary>What is in it now.</summary>
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents => [(REWARD_TYPE.Gems, Row.Gems2), .. Helper.Select(static booster => (booster, Row.AllBoost))];

    protected override Offer Offered => new(GameConstan.IAP_HELPER_PACK, "HELPER_PACK", "IAP_HELPER_PACK", Contents);

    private static TableShop Row => ConnectDB._tableShop.GetValueOrDefault(15) ?? new TableShop();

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
