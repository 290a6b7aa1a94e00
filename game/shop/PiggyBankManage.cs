namespace Talmoria;

/// <summary>The piggy bank, which won levels fill with gems. From some of them on it can be opened.</summary>
public sealed partial class PiggyBankManage : OfferPopup
{
    private const float BarWidth = 464;
    private const int Fillings = 4;
    private const float TimeToSeeGems = 0.9f;

    private GameObject panel = null!;
    private Rig pig = null!;
    private Button buttonBuy = null!;
    private ProgressView bar = null!;
    private GameObject mark = null!;
    private Label txtGemUnlock = null!;
    private Label txtGemMax = null!;
    private Label txtContent = null!;

    public override NamePopups GetNamePopup() => NamePopups.PiggyBankManage;

    protected override string Report => "PIGGY_BANK";

    /// <summary>Whether enough gems are in it.</summary>
    public static bool CanOpen => gemCollected >= piggyData.Rank1;

    /// <summary>What the map tells about it. A gem that still flies there doesn't count yet.</summary>
    public static string Filling => isCollectGem ? $"{Math.Max(0, gemCollected - piggyData.GemLevel)}" : IsFull ? Localization.Translate("PiggyBank/Full") : $"{gemCollected}";

    public static bool IsFull => gemCollected >= piggyData.Rank2;

    private bool IsBursting => !buttonBuy.Interactable;

    /// <summary>Opens the piggy bank and gives what is in it; with too few gems it tells how it works.</summary>
    public void buyIAP()
    {
        if (!CanOpen) ShowPopupTut();
        else if (BUY_PIGGY == 0)
        {
            var offer = new Offer(piggyData.KeysBuy, Report, "PiggyBank", [(REWARD_TYPE.Gems, gemCollected)]) { Source = "BUY_PIGGY_BANK", IsUnique = true };
            OfferKit.Take(offer, static () => BUY_PIGGY = 1, ClosePopup, Burst);
        }
    }

    /// <summary>Tells how the piggy bank works.</summary>
    public void ShowPopupTut()
    {
        if (IsBursting) return;
        AudioManage.instance.PlayButtonNormalClick();
        Leave();
        UIController.Instance?.InitPopupTutPiggy();
    }

    // The pig shakes and breaks, its gems are seen lying there, and then they are celebrated. Whoever left before that would never see them.
    private void Burst(Action celebrate)
    {
        buttonBuy.Interactable = false;
        var opens = true;
        Hurry.While(this, () => opens);
        pig.Passed = _ =>
        {
            pig.SetPicture("pig", null);
            Delay(Celebrate, TimeToSeeGems);
        };
        pig.SetAnimation("open", false);

        void Celebrate()
        {
            opens = false;
            panel.SetActive(false);
            celebrate();
        }
    }

    private void ClickClose()
    {
        if (!IsBursting) ClosePopup();
    }

    protected override void OnWake()
    {
        CheckPiggyData();
        var (most, needed) = (Math.Max(1, piggyData.Rank2), piggyData.Rank1);
        pig.SetPicture("pig", $"feature/piggy/piggy_{gemCollected * Fillings / most}");
        buttonBuy.ShowReady(CanOpen);
        bar.Bar.Value = (float)gemCollected / most;
        bar.Text.Text = Filling;
        mark.SetActive(!IsFull);
        mark.AnchoredPosition = mark.AnchoredPosition with { X = BarWidth * ((float)needed / most - 0.5f) };
        (txtGemUnlock.Text, txtGemMax.Text) = ($"{needed}", $"{most}");
        txtContent.Text = Localization.Translate(IsFull ? "PiggyBank/PiggyContentFull" : "PiggyBank/PigContent").Replace("{0}", $"{needed}", StringComparison.Ordinal);
    }

    [Template("Prefab/PiggyBank/PiggyPopup")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<PiggyBankManage>("PiggyBank", 660, 330, static (window, popup) =>
        {
            window.Counters(false, true);
            var panel = popup.panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -140);
            panel.Rays(0, 290, 620, 0.6f).GameObject.Index = 0;
            popup.pig = panel.Area("Pig", 0, 180, 1, 1).Figure("feature/piggy/piggy", "idle", 1.57f);
            window.Title("PiggyBank/Title", Tone.Pink, 640);
            panel.Time(static () => Left, 222, 214, 176, 46).Format = TimeLeft.InBegunDays;
            panel.RoundButton("ui/button/info", -256, 214, 54, popup.ShowPopupTut);
            popup.bar = panel.Progress(0, 60, BarWidth + 14, Tone.Purple);
            popup.bar.Text.Size = 27;
            popup.mark = panel.Picture("feature/piggy/mark", 0, 88, 36).GameObject;
            popup.txtGemUnlock = popup.mark.Text("", 34, 10, 40, 28, 22, "Brown");
            panel.Picture("ui/reward/gem", 262, 60, 54);
            popup.txtGemMax = panel.Text("", 262, 30, 70, 28, 22, "Brown");
            popup.txtContent = panel.Text("", 0, -18, 520, 66, 24);
            popup.buttonBuy = panel.TakeButton(0, -126, 280, 84, click: popup.buyIAP);
            window.PopIn(popup.pig, popup.buttonBuy);
            window.Close(popup.ClickClose);
        });
    }
}
