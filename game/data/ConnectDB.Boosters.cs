namespace Talmoria;

// Boosters and combos.
public static partial class ConnectDB
{
    private const int HeartRow = 13;

    public static void LoadInfoBosster()
    {
        foreach (var (booster, row) in Read<Dictionary<int, TableBoostShop>>("BoostShop"))
        {
            if (booster == HeartRow) GameSetting.priceBuyHeart = row.PriceBoost;
            else if (booster >= 0 && booster < GameSetting.LevelUnlockBoost.Length)
            {
                (GameSetting.LevelUnlockBoost[booster], GameSetting.PriceBoost[booster]) = (row.LevelUnlock, row.PriceBoost);
                (GameSetting.QuantityBoost[booster], GameSetting.BonusX3Boost[booster]) = (row.Quantity, row.BonusX3);
            }
            if (booster == BoosterId.Patience) GameSetting.valueBoost_5 = row.BonusX3;
            if (booster == BoosterId.FastCooking) GameSetting.valueBoost_6 = row.Infor;
            if (booster == BoosterId.EasyCombo) GameSetting.valueBoost_11 = row.Infor;
        }
    }

    public static void LoadCoinCombo()
    {
        var row = Read<TableCoinCombo>("CoinCombo");
        (GameSetting.CoinCombo3, GameSetting.CoinCombo4, GameSetting.CoinCombo5) = (row.Combo3, row.Combo4, row.Combo5);
        (GameSetting.CoinCombo6, GameSetting.CoinCombo7, GameSetting.CoinCombo8) = (row.Combo6, row.Combo7, row.Combo8);
    }
}
