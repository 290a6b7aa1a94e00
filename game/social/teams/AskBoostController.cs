namespace Talmoria;

/// <summary>Lets the player ask the team for a booster.</summary>
public sealed class AskBoostController : Component
{
    private const int Columns = 4;
    private const float Step = 116;
    private const float CountdownStep = 0.9f;

    // What a mail can bring.
    private static readonly int[] Boosters =
    [
        BoosterId.NoBurn, BoosterId.DoubleCoins, BoosterId.FastServe, BoosterId.Patience, BoosterId.FastCooking, BoosterId.Cupcake, BoosterId.EasyCombo,
        BoosterId.HelpingHand,
    ];

    private readonly List<BoosterSlot> lstItemBoost = [];
    private Button btnAsk = null!;
    private DateTime nextRequest;

    /// <summary>The booster that was chosen; 0 for none.</summary>
    public int id_boost_select { get; private set; }

    public static void Open()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UISocialHandle.instance is { } hub) hub.Open(Create(hub.GameObject));
    }

    public void AskBoost()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!ChatController.CanTellTeam()) return;
        if (id_boost_select != 0) GameSocketManager.Instance?.SendRequestBoost(id_boost_select);
        UISocialHandle.instance?.Back();
    }

    protected override void OnEnable()
    {
        EventManager.onGetRequestTimeEvent += TakeRequestTime;
        GameSocketManager.Instance?.EmitGetUserRequestTime();
        Repeat(ShowButton, CountdownStep, CountdownStep);
    }

    protected override void OnDisable() => EventManager.onGetRequestTimeEvent -= TakeRequestTime;

    private void TakeRequestTime(DateTime boost, DateTime heart, DateTime server)
    {
        nextRequest = boost;
        ShowButton();
    }

    private static GameObject Create(GameObject hub) => SocialPanel.Create(hub, 620, 430, window =>
    {
        window.Title("Social/ASK_BOOST", Tone.Purple);
        window.Panel.Add<AskBoostController>(ask =>
        {
            for (var i = 0; i < Boosters.Length; i++)
            {
                var booster = Boosters[i];
                ask.lstItemBoost.Add(window.Panel.Booster(booster, (i % Columns - (Columns - 1) / 2f) * Step, 94 - i / Columns * Step, 100, () => ask.Select(booster)));
            }
            ask.btnAsk = window.Panel.WideButton("AskBoost/Ask", 0, -142, 240, click: ask.AskBoost);
            ask.Show();
        });
    });

    private void Select(int booster)
    {
        AudioManage.instance.PlayButtonNormalClick();
        id_boost_select = booster;
        Show();
    }

    private void ShowButton()
    {
        var left = ChatController.SecondsUntil(nextRequest);
        btnAsk.Interactable = id_boost_select != 0 && left == 0;
        ChatController.ShowPause(btnAsk, left, "AskBoost/Ask");
    }

    private void Show()
    {
        ShowButton();
        for (var i = 0; i < Boosters.Length; i++)
        {
            var isChosen = Boosters[i] == id_boost_select;
            lstItemBoost[i].Show(Boosters[i], isChosen ? BoosterSlot.Look.Chosen : BoosterSlot.Look.Owned);
            lstItemBoost[i].Badge.GameObject.SetActive(isChosen);
        }
    }
}
