namespace Talmoria;

// The boosters for the next level. Choosing one spends nothing; the level does when it starts.
public partial class LevelScreen
{
    /// <summary>From a booster to above the line that tells what it does.</summary>
    private const float AboveEffect = 148;

    public ModelBooster modelBooster1 = null!;
    public ModelBooster modelBooster6 = null!;
    public ModelBooster modelBooster3 = null!;
    public ModelBooster modelBooster11 = null!;
    public ModelBooster modelBooster26 = null!;
    public BoosterSprite boosterSprite = null!;

    /// <summary>The buttons in the order 1, 6, 3, 11, 26.</summary>
    public List<GameObject> LstBoost = [];

    /// <summary>Stands at the booster that helps most in this level.</summary>
    public GameObject RecommentBubble = null!;

    private readonly List<Label> clocks = [];

    /// <summary>The level whose boosters wait while the player is elsewhere; 0 when none do.</summary>
    private int leftLevel;

    /// <summary>The row with the boosters and what belongs to it.</summary>
    private GameObject boosters = null!;

    /// <summary>Says in words what one of them does, or that they wait for a tap.</summary>
    private GameObject effect = null!;

    private Image imgEffect = null!;
    private Label txtEffect = null!;

    private static bool HasBoosters => PlayBooster.All.Any(static booster => booster.IsOpen);

    /// <summary>The place of the booster that helps most; below 0 when it isn't open.</summary>
    private static int Recommended => Array.FindIndex(PlayBooster.All, static booster => booster.Id == GameSetting.Recommend_Boost && booster.IsOpen);

    /// <summary>The place of one that the level will use; below 0 when there is none.</summary>
    private static int InUse => Array.FindIndex(PlayBooster.All, static booster => booster.IsOpen && (booster.IsChosen() || booster.FreeTime > TimeSpan.Zero));

    private ModelBooster[] Models => [modelBooster1, modelBooster6, modelBooster3, modelBooster11, modelBooster26];

    public virtual void UsingBosster1() => Use(0);

    public virtual void UsingBosster6() => Use(1);

    public virtual void UsingBosster3() => Use(2);

    public virtual void UsingBosster11() => Use(3);

    public virtual void UsingBosster26() => Use(4);

    /// <summary>Tells what all boosters do.</summary>
    public static void ClickInforBoost()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitInforBoost();
    }

    /// <summary>Closes the screen on the way to something else; what was chosen is still chosen when the player comes back.</summary>
    public void Closed()
    {
        leftLevel = GameSetting.Num_Levels;
        Hide();
    }

    /// <summary>Puts the boosters of another visit back and shows which there are.</summary>
    protected void CheckLockBoost()
    {
        if (leftLevel != GameSetting.Num_Levels) PlayBooster.ChooseNone();
        leftLevel = 0;
        GameSetting.ResetAddScoreBoost();
        ShowBoosters();
        boosters.SetActive(HasBoosters);
        orders.SetActive(!HasBoosters);
        if (!HasBoosters) ShowOrders();
        TellChoice();
    }

    // What a booster does would read like something that the level gives, so it is only told of those in use.
    private void TellChoice()
    {
        if (InUse is >= 0 and var used)
        {
            TellEffect(used);
            return;
        }
        effect.SetActive(PlayBooster.All.Any(static booster => booster is { IsOpen: true, Count: > 0 }));
        imgEffect.GameObject.SetActive(false);
        txtEffect.Bind("LevelScreen/ChooseBooster");
    }

    protected void ShowBoosters()
    {
        for (var i = 0; i < PlayBooster.All.Length; i++) Show(i);
    }

    private void TellEffect(int index)
    {
        var id = PlayBooster.All[index].Id;
        effect.SetActive(true);
        imgEffect.GameObject.SetActive(true);
        imgEffect.PictureName = RewardPictures.Of(id);
        txtEffect.Bind(ItemBoostInfor.TermOf((REWARD_TYPE)id));
        effect.LocalScale = new Vector2(0.9f);
        effect.TweenScale(1, 0.15f);
    }

    private void Show(int index)
    {
        var (booster, model) = (PlayBooster.All[index], Models[index]);
        LstBoost[index].AnchoredPosition = LstBoost[index].AnchoredPosition with { X = (booster.Turn - 2) * SlotStep };
        // This screen is built while the player is still in another world, with other coins.
        model.imgIcon.PictureName = RewardPictures.Of(booster.Id);
        var isFree = booster.IsOpen && booster.FreeTime > TimeSpan.Zero;
        clocks[index].GameObject.SetActive(isFree);
        LstBoost[index].Get<Button>()!.Interactable = !isFree;
        if (isFree) model.ShowUseBoostInfi(boosterSprite);
        else if (!booster.IsOpen) model.ShowLockBoost(boosterSprite);
        else if (booster.IsChosen()) model.ShowUseBoost(boosterSprite);
        else model.ShowUnlockBoost(boosterSprite, booster.Count);
    }

    private void Use(int index)
    {
        var booster = PlayBooster.All[index];
        MyFirebaseTracking.UserBoost();
        TellEffect(index);
        if (!booster.IsOpen)
        {
            Explain(LstBoost[index], BoostGameplay.OpensAt(booster.UnlockLevel), AboveEffect);
            return;
        }
        AudioManage.instance.PlayButtonNormalClick();
        if (booster.Count > 0)
        {
            booster.Choose(!booster.IsChosen());
            Show(index);
            if (!booster.IsChosen()) TellChoice();
            return;
        }
        GameSetting.isBuyBosster = true;
        Closed();
        UIController.Instance?.InitPopupShop(TAB_IAP.BOOST);
    }

    private void AnimiconBoost()
    {
        foreach (var model in Models)
        {
            if (model.imgIcon.GameObject is { ActiveInHierarchy: true } icon) ObjectMap.animBoost(icon);
        }
    }

    private IEnumerator<Wait> showRecommendBubble()
    {
        yield return Wait.FrameEnd;
        if (Recommended is not (>= 0 and var index)) yield break;
        RecommentBubble.SetParent(LstBoost[index], false);
        (RecommentBubble.LocalPosition, RecommentBubble.LocalScale, RecommentBubble.LocalRotation) = (new Vector2(-34, 32), new Vector2(0.5f), 0);
        RecommentBubble.SetActive(true);
        RecommentBubble.TweenScale(1, 0.3f);
    }

    private void AnimRecommend()
    {
        if (!RecommentBubble.ActiveInHierarchy) return;
        var wobble = RecommentBubble.TweenSequence();
        foreach (var angle in new[] { -4, 3.5f, -3, 2.5f, -2, 1.5f, -1, 0.5f, 0 }) wobble = wobble.Then(RecommentBubble.TweenRotation(angle, 0.1f));
    }
}
