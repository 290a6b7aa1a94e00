namespace Talmoria;

/// <summary>
/// The screen of a won level. When it opens, everything that the win brings is paid at once; what follows only shows it. Each part knows its own
/// business; here they get their turns.
/// </summary>
public sealed partial class GameWin : Component
{
    private const float TimeForGreat = 1.2f;
    private const float TimeToRead = 0.1f;
    private const float ResultsFall = 1100;

    private static Instance<GameWin> instance;

    public Label txtLevel = null!;

    /// <summary>The star that was just won: 1, 2 or 3.</summary>
    public int _levelStage;

    /// <summary>The player has tapped on; once is enough.</summary>
    public bool isclick;

    /// <summary>How this win is celebrated.</summary>
    public WinAct Act { get; private set; } = WinAct.Plain;

    /// <summary>The screen while it is shown.</summary>
    public static GameWin? Instance => instance.Value;

    /// <summary>Goes on: the coins and gems fly to their counters, and the level is left.</summary>
    public void btnGameWin()
    {
        if (isclick) return;
        isclick = true;
        if (GameSetting.IsEncore) GameSetting.isShowCard = GameSetting.isShowKey = false;
        txtLevel.GameObject.Parent!.SetActive(false);
        AudioManage.instance.PlayButtonNormalClick();
        PlayBooster.ChooseNone();
        ways.GameObject.SetActive(false);
        GameSetting.ResetAddScoreBoost();
        HideGamewin();
    }

    /// <summary>Begins the flight without waiting for the player.</summary>
    public void HideGamewin()
    {
        StartRoutine(FlyCoinGem());
        Hurry.While(this);
    }

    protected override void OnEnable()
    {
        Screen.Resized += Fit;
        Fit();
        StartRoutine(Present());
        Hurry.While(this, () => !isclick && !btnTaptpContinue.GameObject.ActiveSelf);
        instance.Set(this);
        GameSetting.OnPauseGame();
        StopSoundClock.StopSound();
        GameSetting.CountWin++;
        SetData();
        Act = WinAct.Choose(_levelStage);
        rain.DataName = Act.Rain;
        curtains.Dye();
        curtains.SlideIn();
        party.Invite(Act, _levelStage);
        Settle();
        AutoShowFirstLevelNextGroup();
        GameSetting.SetlevelKey();
        TellMap();
        UIGameplayManager.PrepareWayBack();
    }

    protected override void OnStart() => Report();

    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        EventDispatcher.Instance.Dispatch(EventName.ChangeActiveCoomingSoon, null);
        instance.Clear(this);
    }

    private IEnumerator<Wait> Present()
    {
        yield return Wait.Real(0.1f);
        banner.Drop(canon, party.AnimMC.GameObject);
        lights.Shine();
        yield return Wait.Real(0.6f);
        ShowBoard();
        party.Begin();
        rain.Play();
        StartRoutine(Reveal());
        CaculaterAdsInter();
        yield return Wait.Real(0.9f);
        if (!isclick) txtLevel.GameObject.Parent!.SetActive(true);
    }

    private void ShowBoard()
    {
        panel.SetActive(true);
        panel.LocalScale = new Vector2(1, 0);
        panel.TweenScaleY(1, 0.3f).Ease(Ease.OutBack);
        cells.Prepare(_levelStage);
        rows.Prepare();
        GameSetting.isEffectKeyCard |= cells.Card.IsShown || cells.Key.IsShown;
        ways.Prepare(_levelStage);
        stars.Drop(_levelStage);
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(0.1433f);
        yield return Wait.FrameEnd;
        // Nobody has to watch the numbers to their end.
        Delay(ways.Show, Act.IsGreat ? TimeForGreat : 0);
        rows.Reveal(Act.Pace);
        cells.Reveal(Act.Pace, () => rows.AddTo(cells.Coins, ways.PointOut));
    }

    private IEnumerator<Wait> FlyCoinGem()
    {
        foreach (var number in cells.All.Concat(rows.All)) number.Finish();
        var hasGems = cells.Gems.IsShown;
        UIController.Instance?.ShowStrip(true, hasGems, false);
        var strip = MiniTopbar.Instance;
        strip?.SetCurrentCoinGemBoost(GameConstan.GetCoin() - GameSetting.Current_Coins, hasGems ? GameConstan.GetGem() - Gems : 0, 0, 0);
        // The counters need a moment to be in their places.
        yield return Wait.Seconds(0.17f);
        flyingCoins.Fly(cells.Coins, strip?.imgCoin);
        if (hasGems) flyingGems.Fly(cells.Gems, strip?.imgGem);
        yield return Wait.Seconds(WinFlyer.ShownTime);
        yield return Wait.Until(() => strip is not { IsCounting: true });
        yield return Wait.Seconds(TimeToRead);
        Delay(() => strip?.onHide(), 0.2f);
        LeaveStage();
        checkShowPopUp();
        Delay(WaitSefltDestroy, 0.5f);
    }

    private void WaitSefltDestroy() => GameObject.Destroy();

    // The board falls while the way to the next scene already covers it; the cook and her guests cheer on until then.
    private void LeaveStage()
    {
        foreach (var light in EffectStar.Concat(EffectItems)) light.GameObject.SetActive(false);
        results.TweenLocalY(-ResultsFall, 0.35f).Ease(Ease.InBack);
    }

    /// <summary>Hides what comes only in its turn.</summary>
    private void SEtBackDefaul()
    {
        foreach (var hidden in new[] { panel, canon, txtLevel.GameObject.Parent! }) hidden.SetActive(false);
    }
}
