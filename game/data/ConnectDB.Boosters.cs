namespace Talmoria;

// Boosters and combos.
public static partial class ConnectDB
{
    public static void LoadInfoBosster()
    {
        var rows = Json.Read<Dictionary<int, TableBoostShop>>(LoadFileJson("BoostShop"), "BoostShop");
        foreach (var (booster, row) in rows)
        {
            if (booster != 13 && booster >= 0 && booster < GameSetting.LevelUnlockBoost.Length) GameSetting.LevelUnlockBoost[booster] = row.LevelUnlock;
            switch (booster)
            {
                case 1: GameSetting.PriceBoost_1 = row.PriceBoost; break;
                case 3: GameSetting.PriceBoost_3 = row.PriceBoost; break;
                case 4: (GameSetting.PriceBoost_4, GameSetting.lvUnlockBoost_4) = (row.PriceBoost, row.LevelUnlock); break;
                case 5: (GameSetting.PriceBoost_5, GameSetting.lvUnlockBoost_5) = (row.PriceBoost, row.LevelUnlock); break;
                case 6: (GameSetting.PriceBoost_6, GameSetting.valueBoost_6) = (row.PriceBoost, row.Infor); break;
                case 7: GameSetting.PriceBoost_7 = row.PriceBoost; break;
                case 8: GameSetting.PriceBoost_8 = row.PriceBoost; break;
                case 9: GameSetting.PriceBoost_9 = row.PriceBoost; break;
                case 10: (GameSetting.PriceBoost_10, GameSetting.lvUnlockBoost_10) = (row.PriceBoost, row.LevelUnlock); break;
                case 11: (GameSetting.PriceBoost_11, GameSetting.valueBoost_11) = (row.PriceBoost, row.Infor); break;
                case 13: GameSetting.priceBuyHeart = row.PriceBoost; break;
                case 26: GameSetting.PriceBoost_26 = row.PriceBoost; break;
            }
        }
    }

    public static void LoadCoinCombo()
    {
        var row = Json.Read<TableCoinCombo>(LoadFileJson("CoinCombo"), "CoinCombo");
        (GameSetting.CoinCombo3, GameSetting.CoinCombo4, GameSetting.CoinCombo5) = (row.Combo3, row.Combo4, row.Combo5);
        (GameSetting.CoinCombo6, GameSetting.CoinCombo7, GameSetting.CoinCombo8) = (row.Combo6, row.Combo7, row.Combo8);
    }
}
