using System.Globalization;

namespace Talmoria;

/// <summary>What the player sees before a level: its goal, the stars on the way and the boosters to choose from.</summary>
public partial class LevelScreen : PopupBase
{
    private const int MostStars = 3;
    private const float MarkWobbleEvery = 4;

    public Label txtLevel = null!;
    public Button btnClose = null!;
    public Button btnPlay = null!;
    public Button btnUpgrade = null!;
    public Image imgBlack = null!;
    public Image imgBGLevel = null!;

    /// <summary>The extra gems of a hard level.</summary>
    public GameObject HardLevelGroup = null!;

    public Label txtRewardHard = null!;

    /// <summary>The bar with the three stages, and what stands there for an extra job.</summary>
    public GameObject objProgress = null!;

    public GameObject objExtraJob = null!;
    public ProgressBar ProcessRank = null!;
    public List<Image> LstImgrank = [];

    /// <summary>The key, the card and the gems of each stage.</summary>
    public List<GameObject> LstObjKey = [];

    public List<GameObject> lstObjCard = [];
    public List<GameObject> lstGemRank = [];

    /// <summary>The stage that comes next: 1, 2 or 3.</summary>
    public int _levelStage;

    public bool isLevelExtra;

    /// <summary>The way into the level was taken; once is enough.</summary>
    public bool onClickPlay;

    public override NamePopups GetNamePopup() => NamePopups.LevelScreen;

    public override void Hide() => GameObject.SetActive(false);

    public virtual void ShowContent()
    {
        var number = isLevelExtra ? $"{GameSetting.Num_Levels}" : $"{GameSetting.Num_Levels}-{_levelStage}";
        txtLevel.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), number);
        objProgress.SetActive(!isLevelExtra);
        objExtraJob.SetActive(isLevelExtra);
        GameSetting.NumLastLevelShow = GameSetting.Num_Levels;
    }

    public virtual void OnSettingButtons() { }

    public virtual void ClickButton() => Play();

    public virtual void ShowInfoHardLevel() => HardLevelGroup.SetActive(false);

    public void UpdateUIHardLevel(int HardLevel) => ResoureMapHandle.ChangeUIHardLevelPopup(imgBGLevel, btnClose.Image, null);

    protected override void OnEnable()
    {
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels);
        _levelStage = Math.Min(MostStars, stage + 1);
        isLevelExtra = stage == MostStars;
        onClickPlay = false;
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        btnUpgrade.GameObject.SetActive(true);
        CheckLockBoost();
        LoadTarget();
        OnSetGoalLevel();
        OnSettingButtons();
        ShowStages(stage);
        ShowInfoHardLevel();
        ShowContent();
        UpdateUIHardLevel(0);
        Repeat(AnimMarks, 2, MarkWobbleEvery);
        EventDispatcher.Instance.Dispatch(EventName.ShowHand, 1f);
    }

    protected override void OnDisable()
    {
        CancelAll();
        StopAllRoutines();
        EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
    }

    private void ShowStages(int stage)
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        var (key, card) = (ConnectDB.GetKeyLevel(level, world), ConnectDB.GetCardLevel(level, world));
        ProcessRank.Value = (_levelStage - 1) * 0.5f;
        for (var i = 0; i < MostStars; i++)
        {
            LstImgrank[i].PictureName = stage > i ? "ui/star" : "ui/star_empty";
            LstObjKey[i].SetActive(i + 1 == key && !GameSetting.CheckKeyDone(world, level));
            lstObjCard[i].SetActive(i + 1 == card && !GameSetting.CheckCardDone(world, level));
            lstGemRank[i].SetActive(i > 0 && stage <= i);
        }
    }

    // What still waits on the way shows itself now and then.
    private void AnimMarks()
    {
        foreach (var mark in LstObjKey.Concat(lstObjCard))
        {
            if (mark.ActiveInHierarchy) mark.TweenSequence().Then(mark.TweenScale(1.35f, 0.2f)).Then(mark.TweenScale(0.9f, 0.15f)).Then(mark.TweenScale(1, 0.1f));
        }
        AnimiconBoost();
    }
}
