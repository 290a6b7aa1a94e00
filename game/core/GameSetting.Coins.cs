namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>Shows the coin of the current world.</summary>
    public static void ChangeUICoin(Image _imgCoin) => _imgCoin.PictureName = RewardPictures.CoinOf(IDWorldMap);
}
