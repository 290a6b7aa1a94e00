namespace Talmoria;

// What the packs of the shop and of the offers hold, as their tables tell.
public static partial class GameSetting
{
    private static readonly TableShop NoPack = new();

    /// <summary>The gems of the gem packs, and of their sales.</summary>
    public static int GemsPack1 => Pack(1).Gems;
    public static int GemsPack1Sales => Pack(1).Gems2;
    public static int GemsPack2Sales => Pack(2).Gems2;
    public static int GemsPack3Sales => Pack(3).Gems2;
    public static int GemsPack4Sales => Pack(4).Gems2;
    public static int GemsPack5Sales => Pack(5).Gems2;
    public static int GemsPack6Sales => Pack(6).Gems2;
    public static int GemsPack7Sales => Pack(17).Gems2;
    public static int GemsPack8Sales => Pack(18).Gems2;

    /// <summary>The minutes of free hearts in the gem packs.</summary>
    public static int infinityHeartGemPack1 => Pack(1).IH;
    public static int infinityHeartGemPack2 => Pack(2).IH;
    public static int infinityHeartGemPack3 => Pack(3).IH;
    public static int infinityHeartGemPack4 => Pack(4).IH;
    public static int infinityHeartGemPack5 => Pack(5).IH;
    public static int infinityHeartGemPack6 => Pack(6).IH;
    public static int infinityHeartGemPack7 => Pack(17).IH;
    public static int infinityHeartGemPack8 => Pack(18).IH;

    /// <summary>The packs of coins, gems and boosters.</summary>
    public static int CoinsCombo1Sales => Pack(7).Coins2;
    public static int CoinsCombo2Sales => Pack(8).Coins2;
    public static int CoinsCombo3Sales => Pack(9).Coins2;
    public static int CoinsCombo4Sales => Pack(10).Coins2;
    public static int CoinsCombo5Sales => Pack(11).Coins2;
    public static int CoinsCombo6Sales => Pack(12).Coins2;
    public static int GemsCombo1Sales => Pack(7).Gems2;
    public static int GemsCombo2Sales => Pack(8).Gems2;
    public static int GemsCombo3Sales => Pack(9).Gems2;
    public static int GemsCombo4Sales => Pack(10).Gems2;
    public static int GemsCombo5Sales => Pack(11).Gems2;
    public static int GemsCombo6Sales => Pack(12).Gems2;
    public static int QuatityBoostCombo1 => Pack(7).AllBoost;
    public static int QuatityBoostCombo2 => Pack(8).AllBoost;
    public static int QuatityBoostCombo3 => Pack(9).AllBoost;
    public static int QuatityBoostCombo4 => Pack(10).AllBoost;
    public static int QuatityBoostCombo5 => Pack(11).AllBoost;
    public static int QuatityBoostCombo6 => Pack(12).AllBoost;
    public static List<int> lstBoostCombo1 => Pack(7).IDBoost;
    public static List<int> lstBoostCombo2 => Pack(8).IDBoost;
    public static List<int> lstBoostCombo3 => Pack(9).IDBoost;
    public static List<int> lstBoostCombo4 => Pack(10).IDBoost;
    public static List<int> lstBoostCombo5 => Pack(11).IDBoost;
    public static List<int> lstBoostCombo6 => Pack(12).IDBoost;
    public static int infinityHeartComboPack1 => Pack(7).IH;
    public static int infinityHeartComboPack2 => Pack(8).IH;
    public static int infinityHeartComboPack3 => Pack(9).IH;
    public static int infinityHeartComboPack4 => Pack(10).IH;
    public static int infinityHeartComboPack5 => Pack(11).IH;
    public static int infinityHeartComboPack6 => Pack(12).IH;

    public static int GemsSeasonPass => Pack(20).Gems;

    /// <summary>What coins buy in the exchange shop.</summary>
    public static List<ItemExchanceCoinData> itemExchanceCoinDatas { get; set; } = null!;

    /// <summary>What the gifts of landmarks can hold.</summary>
    public static List<GiftboxLandmarkData> _GiftboxLandmarkData { get; set; } = null!;

    public static bool isAdsStaterPack { get; set; }

    /// <summary>The coins and gems from which the map counts on when it opens.</summary>
    public static int Current_Coins_Temp { get; set; }

    public static int Current_Gems_Temp { get; set; }

    /// <summary>The coins and gems that the map has shown last.</summary>
    public static int PlayerCoins { get; set; }

    public static int PlayerGems { get; set; }

    private static TableShop Pack(int row) => ConnectDB._tableShop.GetValueOrDefault(row, NoPack);

    [OnGameStart]
    private static void ResetPacks()
    {
        (itemExchanceCoinDatas, _GiftboxLandmarkData) = ([], []);
        Current_Coins_Temp = Current_Gems_Temp = PlayerCoins = 0;
        PlayerGems = 3;
        isAdsStaterPack = false;
    }
}
