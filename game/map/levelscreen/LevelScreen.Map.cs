namespace Talmoria;

// The screen before a level on the map.
public partial class LevelScreen
{
    /// <summary>Goes into the level; once is enough.</summary>
    private void Play()
    {
        if (onClickPlay) return;
        onClickPlay = true;
        AudioManage.instance.PlayButtonNormalClick();
        GameSetting.isPlayLevelExtra = isLevelExtra;
        UIMapHandle.Instance?.SetPosMap();
        LevelStart.Begin();
        CheckPlayLevelBegin();
        (GameSetting.Current_Coins_Temp, GameSetting.Current_Gems_Temp) = (GameConstan.GetCoin(), GameConstan.GetGem());
        ByteBrewTracking.TrackLevelStart();
    }

    private static void CheckPlayLevelBegin()
    {
        var restaurant = DataManager.GetInstance().GetDataRes(GameSetting.IDRestaurant);
        if (restaurant.PlayLevelBeginRes.Length > 0) return;
        if (GameSetting.IDRestaurant > 1) MyFirebaseTracking.TrackStartRes(GameSetting.IDRestaurant);
        restaurant.PlayLevelBeginRes = "ok";
    }

    // Better kitchens are explained right before the level for which they are needed first.
    private static void CheckShowTusUpgrade()
    {
        if (MoreTutorialBase.Due(LessonMoment.LevelScreen) is { } lesson) UIMapHandle.Instance?.ShowTut(lesson.Type);
    }

    private void Leave()
    {
        AudioManage.instance.PlayLvClose();
        GameSetting.IsBonusLevel = false;
        if (ManageLevel.Instance is { } path) path.isAutoShowLevel = false;
        Hide();
    }

    private void Improve()
    {
        AudioManage.instance.PlayButtonClick();
        Closed();
        UpgradeController.InitFromIconMap = false;
        UIController.Instance?.OnShowUpgrade();
        MyFirebaseTracking.SetCurrentRes(GameSetting.IDRestaurant);
    }

    protected override void OnWake() => (btnClose.Click, btnPlay.Click, btnUpgrade.Click) = (Leave, ClickButton, Improve);

    [Template("Map/LevelScreen")]
    private static GameObject BuildForMap() => Build<LevelScreen>("LevelScreen", "Play", Tone.Pink);
}
