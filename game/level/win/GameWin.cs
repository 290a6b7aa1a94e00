namespace Talmoria;

/// <summary>The screen of a won level. When it opens, everything that the win brings is paid at once; what follows only shows it. Each part knows its own business; here they get their turns.</summary>
public sealed partial class GameWin : Component
{
    private const float TimeForGreat = 1.2f;
    private const float WayPopTime = 0.25f;
    private const float TimeToRead = 0.1f;
    private const float ResultsFall = 1100;

    private static Instance<GameWin> instance;

    public Label txtLevel = null!;

    /// <summary>The star that was just won: 1, 2 or 3.</summary>
    public int _levelStage;

    public Button btnTaptpContinue = null!;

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
        btnTaptpContinue.GameObject.SetActive(false);
        doubleCoins.GameObject.SetActive(false);
        nextStar.GameObject.SetActive(false);
        GameSetting.ResetAddScoreBoost();
        HideGamewin();
    }

    /// <summary>Begins the flight without waiting for the player.</summary>
    public void HideGamewin()
    {
        StartRoutine(FlyCoinGem());
        Hurry.While(this);
    }

    public void WatchAdsGamewin()
    {
        if (!isclick) doubleCoins.Watch();
    }

    protected override void OnEnable()
    {
        Screen.Resized += Fit;
        Fit();
        StartRoutine(Present());
        Hurry.While(this, () => !isclick && !doubleCoins.IsWatching && !btnTaptpContinue.GameObject.ActiveSelf);
        instance.Set(this);
        GameSetting.OnPauseGame();
        StopSoundClock.StopSound();
        GameSetting.CountWin++;
        SetData();
        Act = WinAct.Choose(_levelStage);
        rain.DataName = Act.Rain;
        curtains.Dye();
        party.Invite(Act, _levelStage);
        Settle();
        nextStar.Offer(_levelStage);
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
        yield return Wait.Real(0.25f);
        Delay(lights.LightFireworks, 0.15f);
        yield return Wait.Real(0.35f);
        btnTaptpContinue.Click = btnGameWin;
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
        doubleCoins.Offer();
        CenterWaysOn(0);
        doubleCoins.GameObject.LocalScale = nextStar.GameObject.LocalScale = Vector2.Zero;
        stars.GameObject.SetActive(true);
        stars.Drop(_levelStage);
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(0.1433f);
        yield return Wait.FrameEnd;
        // Nobody has to watch the numbers to their end.
        Delay(ShowWayOn, Act.IsGreat ? TimeForGreat : 0);
        rows.Reveal(Act.Pace);
        cells.Reveal(Act.Pace, () => rows.AddTo(cells.Coins, PointAtWayOn));
    }

    private void ShowWayOn()
    {
        if (isclick) return;
        btnTaptpContinue.GameObject.SetActive(true);
        btnTaptpContinue.GameObject.LocalScale = Vector2.Zero;
        Pop(btnTaptpContinue.GameObject);
        Pop(doubleCoins.GameObject).Delay(WayPopTime);
        Pop(nextStar.GameObject).Delay(WayPopTime);

        static Tween Pop(GameObject way) => way.TweenScale(1, WayPopTime).Ease(Ease.OutBack).RealTime();
    }

    private void PointAtWayOn()
    {
        if (isclick) return;
        if (doubleCoins.GameObject.ActiveSelf) EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
        else EventDispatcher.Instance.Dispatch(EventName.ShowHand, 0.5f);
    }

    private void PlayNextStar()
    {
        if (isclick || doubleCoins.IsWatching) return;
        NextStarButton.Choose();
        btnGameWin();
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
        AudioManage.instance.PlayClickCoin();
        flyingCoins.Icon.PictureName = cells.Coins.Icon.PictureName;
        flyingCoins.Fly(cells.Coins.Icon.GameObject.Position, strip?.imgCoin, EventName.AnimCoinTopbar, AudioManage.instance.PlayRunCoin);
        if (hasGems)
        {
            AudioManage.instance.PlayClickGem();
            flyingGems.Fly(cells.Gems.Icon.GameObject.Position, strip?.imgGem, EventName.AnimGemTopbar, AudioManage.instance.PlayRunGem);
        }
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
        stars.StopShining();
        foreach (var cell in cells.All) cell.StopShining();
        results.TweenLocalY(-ResultsFall, 0.35f).Ease(Ease.InBack);
    }

    /// <summary>Hides what comes only in its turn.</summary>
    private void SEtBackDefaul()
    {
        foreach (var hidden in new[] { panel, canon, btnTaptpContinue.GameObject, txtLevel.GameObject.Parent!, stars.GameObject }) hidden.SetActive(false);
    }
}
