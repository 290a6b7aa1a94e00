/*
 * Names what EffectController pools for each canvas it loads; ObjectFly is built anew at every
 * read, so its coin picture follows the present IDWorldMap, while Datas is built once.
 */
namespace Talmoria;

/// <summary>All effects that can be asked for by name.</summary>
public static class EffectDatas
{
    /// <summary>
    /// InitEffect uses each name as the DataName too, except EffectCoin, which gets the coin burst
    /// of the present world.
    /// </summary>
    public static readonly IReadOnlyList<EffectInfo> Datas =
    [
        new(EffectKind.BonusPoint, ["EffectPoint", "EffectPointV3", "EffectKey", "EffectLineCoin", "EffectFollowLineV2", "EffectLineKeyCard"]),
        new(EffectKind.CollectGold, ["EffectPointLight", "EffectCoin", "EffectDollar"]),
        new(EffectKind.CollectGem, ["EffectDiamonds"]),
        new(EffectKind.Complete, ["EffectLightYellow", "EffectButterflies", "EffectLiveMusic1", "EffectLiveMusic2", "keyoutline", "Cardoutline"]),
    ];

    /// <summary>Things that fly with a trail behind them.</summary>
    public static IReadOnlyList<ObjectFly> ObjectFly =>
    [
        new("CoinFly", RewardPictures.CoinOf(GameSetting.IDWorldMap), "trail_gold"),
        new("GemFly", "ui/reward/gem", "trail_gem"),
        new("intHeartFly", "ui/reward/heart_infinite", "trail_red"),
    ];
}
