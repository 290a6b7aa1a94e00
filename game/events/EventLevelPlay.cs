namespace Talmoria;

/// <summary>Offers the next bonus level to a cook of the tournament who has won everything else.</summary>
public sealed class EventLevelPlay : PopupBase
{
    private const int HighestTier = 3;

    private GameObject imgBlack = null!;

    public override NamePopups GetNamePopup() => NamePopups.EventLevelPlay;

    /// <summary>Opens the screen before the bonus level; each world has one of its own, which moves on with every win.</summary>
    public void Play()
    {
        AudioManage.instance.PlayButtonNormalClick();
        base.Hide();
        if (GameConstan.GetHeart() <= 0 && !GameSetting.CheckImmortalHeart())
        {
            EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
            TopBarMap.Instance?.BuyHeart();
            return;
        }
        var level = SetKeyPrefsGameWin.NextBonusLevel();
        GameSetting.IDRestaurant = MapData.RestaurantAt(GameSetting.IDWorldMap, level);
        GameSetting.IsBonusLevel = true;
        DragSelectLevel.Open(level, HighestTier);
    }

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        base.Hide();
    }

    protected override void OnEnable()
    {
        GameSetting.setAlphaBlack(imgBlack, 0);
        EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
    }

    [Template("Prefab/EventLevelPlay")]
    private static GameObject Build() => Popup.Window<EventLevelPlay>("EventLevelPlay", 620, 440, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("Levsreen13", Tone.Red);
        window.Close(popup.Hide);
        var rays = window.Panel.Picture("ui/panel/light_burst", 0, 62, 250);
        rays.GameObject.Add<Turning>();
        var donut = window.Panel.Icon("ui/level/goal_dishes_1", 0, 62, 170, 150);
        window.Panel.Term("EventLevelPlay/Info", 0, -62, 520, 84, 26);
        window.PopIn(donut, window.Panel.WideButton("Play", 0, -152, 260, height: 84, click: popup.Play));
    });
}
