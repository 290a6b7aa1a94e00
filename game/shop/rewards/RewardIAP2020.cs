namespace Talmoria;

/// <summary>Celebrates what a taken pack has given. It gives nothing itself.</summary>
public partial class RewardIAP2020 : RewardPopup
{
    private const float CloseDelay = 1.5f;
    private const float CloseDelayOfHandful = 0.7f;
    private const float TimeToSeeHandful = 0.45f;
    private const float GatherTime = 0.2f;
    private const int Stagger = 5;
    private const float FireworksEvery = 3.2f;

    private static Instance<RewardIAP2020> instance;

    private Celebration stage = null!;
    private Button btnTaptocontinue = null!;
    private CanvasGroup tapGroup = null!;
    private GameObject txtPur = null!;
    private int fireworksSide = 1;
    private bool isHandful;

    public static RewardIAP2020? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.RewardIAP2020;

    /// <summary>It celebrates a pack, with fireworks; others wait for it. Quieter popups stand beside it.</summary>
    protected virtual bool IsOfPack => true;

    /// <summary>Celebrates what a pack has given, and goes on when that is over.</summary>
    public static void Present(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed = null) => Present<RewardIAP2020>(static () => Instance, rewards, closed);

    /// <summary>Lets all rewards fly to their counters, then closes.</summary>
    public override void Hide()
    {
        if (IsClosing) return;
        IsClosing = true;
        AudioManage.instance.PlayFireworkSound(false);
        Cancel(Fireworks);
        btnTaptocontinue.GameObject.SetActive(false);
        txtPur.SetActive(false);
        Hurry.While(this);
        var closeDelay = isHandful ? CloseDelayOfHandful : CloseDelay;
        if (GameSetting.STATUSGAME != STATUSGAME.SceneGamePlay) stage.Fade(closeDelay);
        stage.Gather(Cards.All, static () => { });
        Delay(Close, closeDelay);
    }

    protected override void OnWake()
    {
        if (IsOfPack && Instance == null) instance.Set(this);
        btnTaptocontinue.GameObject.SetActive(false);
    }

    protected override void OnEnable()
    {
        StartRoutine(ShowCards());
        Hurry.While(this, () => !btnTaptocontinue.GameObject.ActiveSelf);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.Dispatch(EventName.DisableNoAdsIcon, null);
        base.OnDestroy();
    }

    [Template("Prefabs/RewardIAP2020Popup")]
    private static GameObject Build() => Build<RewardIAP2020>("Reward/Title");

    /// <summary>A popup with a title of its own.</summary>
    protected static GameObject Build<T>(string headline, Tone tone = Tone.Pink)
        where T : RewardIAP2020, new()
    {
        var root = new GameObject(typeof(T).Name);
        root.Stretch();
        var popup = root.Add<T>();
        root.Add<StripTicket>(ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
        popup.stage = new Celebration(root);
        popup.txtPur = Celebration.Title(root, headline, tone, out var title).GameObject;
        popup.txtPur.Add<RollingTextFade>(fade => fade.txtContent = title);
        popup.Cards = new RewardCards(root.Area("Cards", 0, 4, 1, 1), 150);
        popup.btnTaptocontinue = root.TapAnywhere("TaptoClaim", popup.Hide, out popup.tapGroup);
        return root;
    }

    // A little to each side in turn, so that no two look alike.
    private void Fireworks()
    {
        fireworksSide = -fireworksSide;
        Effects.Play("fireworks", new Vector2(fireworksSide * 130, -40), stage.Sky);
    }

    private void Close() => base.Hide();

    private IEnumerator<Wait> ShowCards()
    {
        yield return Wait.FrameEnd;
        if (Cards.All.Count == 0)
        {
            Close();
            yield break;
        }
        Celebration.HoldBack(Cards.All);
        isHandful = IsOfPack && Cards.All is [var only] && Helping.Further.Contains((only.Type, only.Quantity));
        if (isHandful)
        {
            stage.StayAway();
            txtPur.SetActive(false);
            Cards.Reveal(0);
            yield return Wait.Seconds(TimeToSeeHandful);
            Hide();
            yield break;
        }
        stage.Appear();
        AudioManage.instance.PlayIapSound();
        if (IsOfPack)
        {
            AudioManage.instance.PlayFireworkSound(true);
            Repeat(Fireworks, 0, FireworksEvery);
        }
        yield return Wait.Seconds(GatherTime);
        for (var i = 0; i < Cards.All.Count; i++)
        {
            Cards.Reveal(i);
            yield return Wait.Seconds(i % Stagger == Stagger - 1 ? 0 : 0.15f);
        }
        IsRevealed = true;
        if (IsOfPack) EffectController.ShootConfetti(stage.Sky);
        yield return Wait.Seconds(0.5f);
        yield return Wait.Until(static () => RollingTextFade.isCompleteText);
        btnTaptocontinue.GameObject.SetActive(true);
        tapGroup.Alpha = 0;
        tapGroup.TweenAlpha(1, 0.5f);
    }
}
