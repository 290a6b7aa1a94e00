namespace Talmoria;

/// <summary>The pictures that the map shares with other screens.</summary>
public static partial class ResoureMapHandle
{
    /// <summary>The picture of a reward or booster.</summary>
    public static Picture GetSprite(int type) => Pictures.Get(RewardPictures.Of(type));

    /// <summary>The coin of a world.</summary>
    public static Picture GetItemSpriteCoin(int IDMap) => Pictures.Get(RewardPictures.CoinOf(IDMap));

    /// <summary>Gives a popup the look of a hard or a very hard level.</summary>
    public static void ChangeUIHardLevelPopup(Image background, Image? close, Image? header)
    {
        var (panel, button) = GameSetting.isSuperHard ? ("ui/panel/popup_super", "ui/button/close_purple")
            : GameSetting.isHardLevel ? ("ui/panel/popup_hard", "ui/button/close_orange")
            : ("ui/panel/popup", "ui/button/close_red");
        background.PictureName = panel;
        if (close != null) close.PictureName = button;
    }
}
