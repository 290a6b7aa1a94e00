namespace Talmoria;

// Coins and gems, and how they look.
public static partial class GameSetting
{
    /// <summary>Gives coins and gems; the map counts to them when asked to.</summary>
    public static void UpdateCoinGemEffect(string _type, string desc, int _coin, int _gem, bool isAutoUpdateTopbar)
    {
        GameConstan.AddCoin(_type, desc, desc, _coin, false);
        GameConstan.AddGem(_type, desc, desc, _gem, false);
        if (isAutoUpdateTopbar) TopBarMap.Instance?.UpdateCoinsGemEffect();
    }

    /// <summary>Shows the coin of the current world.</summary>
    public static void ChangeUICoin(Image _imgCoin) => ChangeUIItemCoin(_imgCoin, IDWorldMap);

    /// <summary>Shows the coin of a world.</summary>
    public static void ChangeUIItemCoin(Image imgCoin, int IDMap) => imgCoin.PictureName = RewardPictures.CoinOf(IDMap);

    /// <summary>Whether a text has only digits; an empty one has.</summary>
    public static bool IsNumber(string pValue) => pValue.All(char.IsAsciiDigit);
}
