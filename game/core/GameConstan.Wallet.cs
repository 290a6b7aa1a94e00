namespace Talmoria;

// Coins, hearts and gems.
public static partial class GameConstan
{
    /// <summary>The number of the scene in which levels are played.</summary>
    public const int id_MainScene = 6;

    private const int MaxHearts = 5;

    /// <summary>The coins of the current world, or of another one.</summary>
    public static int GetCoin(bool customCoin = false, int IDMap = 0) => StoredSettings.GetInt($"map_coin{(customCoin ? IDMap : GameSetting.IDWorldMap)}", 200);

    /// <summary>Gives coins of the current world, or of another one, or takes some.</summary>
    public static void AddCoin(string changeType, string type, string detail, int number, bool refresh, bool customCoin = false, int CustomIDMap = 0) =>
        StoredSettings.SetInt($"map_coin{(customCoin ? CustomIDMap : GameSetting.IDWorldMap)}", Math.Max(0, GetCoin(customCoin, CustomIDMap) + number));

    public static int GetGem() => DataManager.GetInstance().m_DataCurrency.Gems;

    /// <summary>Gives gems, or takes some.</summary>
    public static void AddGem(string changeType, string type, string detail, int number, bool refresh) => DataManager.GetInstance().m_DataCurrency.Gems += number;

    public static int GetHeart() => Math.Clamp(StoredSettings.GetInt("PlayerHeart", MaxHearts), 0, MaxHearts);

    /// <summary>Gives hearts, or uses some.</summary>
    public static void AddHeart(int number, bool refresh) => StoredSettings.SetInt("PlayerHeart", Math.Clamp(GetHeart() + number, 0, MaxHearts));
}
