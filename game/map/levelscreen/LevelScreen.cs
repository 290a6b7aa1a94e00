using System.Globalization;

namespace Talmoria;

/// <summary>What the player sees before a level: its goal, the stars on the way and the boosters to choose from.</summary>
public partial class LevelScreen : PopupOnMap
{
    private const float WobbleFirst = 2;
    private const float WobbleEvery = 4;
    private const float PlayBesideUpgrade = 110;

    public Label txtLevel = null!;
    public Button btnClose = null!;
    public Button btnPlay = null!;
    public Button btnUpgrade = null!;
    public Image imgBGLevel = null!;

    /// <summary>The extra gems of a hard level.</summary>
    public GameObject HardLevelGroup = null!;

    /// <summary>A tag that says how hard the level is.</summary>
    private Image difficulty = null!;

    private Label txtDifficulty = null!;

    public Label txtRewardHard = null!;

    /// <summary>Marks the way to the kitchen when the player has the coins for something that helps. It beats when the level needs that.</summary>
    public ZoomBtn itTime = null!;

    /// <summary>The stage that comes next: 1, 2 or 3.</summary>
    public int _levelStage;

    public bool isLevelExtra;

    /// <summary>The way into the level was taken; once is enough.</summary>
    public bool onClickPlay;

    private Onlookers guests = null!;

    /// <summary>How the guests feel about the level.</summary>
    protected virtual string GuestMood => "idle";

    public override NamePopups GetNamePopup() => NamePopups.LevelScreen;

    public override void Hide() => PopupExit.Hide(GameObject);

    public virtual void ShowContent()
    {
        txtLevel.Text = GameSetting.IsBonusLevel
            ? LostLevel.Title
            : string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), LostLevel.Number(_levelStage, isLevelExtra));
        objProgress.SetActive(!isLevelExtra);
        extraRound.GameObject.SetActive(isLevelExtra);
        extraRound.Show();
        GameSetting.NumLastLevelShow = GameSetting.Num_Levels;
    }

    /// <summary>Shows the way to the kitchen once there is something to improve.</summary>
    public virtual void OnSettingButtons() => ShowUpgrade(GameSetting.AreUpgradesOpen);

    public virtual void ClickButton() => Play();

    public virtual void ShowInfoHardLevel() => HardLevelGroup.SetActive(false);

    public void UpdateUIHardLevel(int HardLevel) => ResoureMapHandle.ChangeUIHardLevelPopup(imgBGLevel, btnClose.Image, null);

    private void ShowDifficulty()
    {
        difficulty.GameObject.SetActive(GameSetting.isHardLevel || GameSetting.isSuperHard);
        difficulty.PictureName = GameSetting.isSuperHard ? "ui/panel/tag_purple" : "ui/panel/tag_red";
        txtDifficulty.Style = GameSetting.isSuperHard ? "Purple" : "Red";
        txtDifficulty.Text = Localization.Translate(GameSetting.isSuperHard ? "SuperHardLevel" : "HardLevel");
    }

    /// <summary>Shows or hides the way to the kitchen; the way into the level covers the middle with and without it.</summary>
    protected void ShowUpgrade(bool isShown)
    {
        btnUpgrade.GameObject.SetActive(isShown);
        btnPlay.GameObject.AnchoredPosition = btnPlay.GameObject.AnchoredPosition with { X = isShown ? PlayBesideUpgrade : 0 };
    }

    protected override void OnEnable()
    {
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels);
        _levelStage = Math.Min(GameConstan.MostStars, stage + 1);
        isLevelExtra = stage == GameConstan.MostStars && !GameSetting.IsBonusLevel;
        onClickPlay = false;
        CheckLockBoost();
        OnSetGoalLevel();
        OnSettingButtons();
        ShowStages(stage);
        ShowInfoHardLevel();
        ShowContent();
        ShowInfoSSP();
        ShowInfoBonusPass();
        UpdateUIHardLevel(0);
        ShowDifficulty();
        itTime.Enabled = ConnectDB.CheckShowItTimeToUp(GameSetting.IDRestaurant, GameSetting.Num_Levels, _levelStage) || CoinOutlook.FoodToUpgrade > 0;
        itTime.GameObject.SetActive(UpgradeItemManager.HasRecommended(GameSetting.IDRestaurant));
        StartRoutine(showRecommendBubble());
        Repeat(AnimiconBoost, WobbleFirst, WobbleEvery);
        Repeat(AnimRecommend, WobbleFirst, WobbleEvery);
        CheckShowTusUpgrade();
        guests.Come(GameSetting.Num_Levels, GuestMood);
        // The hand wakes after this screen.
        Delay(static () => EventDispatcher.Instance.Dispatch(EventName.ShowHand, 1f), 0);
    }

    protected override void OnDisable()
    {
        CancelAll();
        StopAllRoutines();
        RecommentBubble.SetActive(false);
        EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
    }
}
