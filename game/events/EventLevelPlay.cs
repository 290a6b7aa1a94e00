using System.Globalization;

namespace Talmoria;

/// <summary>Offers the next bonus level to a cook of the tournament who has won everything else.</summary>
public sealed class EventLevelPlay : PopupOnMap
{
    private const int HighestTier = 3;

    private Label txtLevel = null!;

    public override NamePopups GetNamePopup() => NamePopups.EventLevelPlay;

    /// <summary>Opens the screen before the bonus level; each world has one of its own, which moves on with every win.</summary>
    public void Play()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        if (GameConstan.GetHeart() <= 0 && !GameSetting.CheckImmortalHeart())
        {
            TopBarMap.Instance?.BuyHeart();
            return;
        }
        var level = SetKeyPrefsGameWin.NextBonusLevel();
        GameSetting.GoTo(GameSetting.IDWorldMap, MapData.RestaurantAt(GameSetting.IDWorldMap, level));
        GameSetting.IsBonusLevel = true;
        DragSelectLevel.Open(level, HighestTier);
    }

    protected override void OnEnable() => txtLevel.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), SetKeyPrefsGameWin.NextBonusLevel());

    [Template("Prefab/EventLevelPlay")]
    private static GameObject Build() => Popup.Window<EventLevelPlay>("EventLevelPlay", 640, 470, (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -66);
        window.Head("feature/title/tournament", 280, -14);
        window.Title("Levsreen13", Tone.Red, 520);
        window.Close(popup.Hide);
        var stage = window.Panel.Fill("ui/panel/offer_purple", 0, 70, 520, 190).GameObject;
        stage.Rays(0, 0, 330);
        popup.txtLevel = stage.Said("", 0, -66, 440, 40, 28, "Purple");
        stage.Picture("feature/tournament/cup", -128, 14, 104);
        stage.Picture("feature/tournament/cup", 128, 14, 104);
        var dish = stage.Breathing("ui/level/goal_dishes_1", 0, 22, 136);
        window.Panel.Term("EventLevelPlay/Info", 0, -74, 540, 76, 26);
        window.PopIn(dish, window.Panel.WideButton("Play", 0, -162, 260, height: 84, click: popup.Play));
    });
}
