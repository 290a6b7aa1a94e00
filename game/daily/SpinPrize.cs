/*
 * Shows the prize of the wheel as a card over it and waits for a tap. SpinWheel calls Show when
 * the wheel has stopped; Show builds the popup, OnStart lets it appear, and the tap runs Clam.
 * Clam sends the card to its counter and then calls Close, which hands control back through the
 * claimed callback, so the wheel stays locked until then.
 */
namespace Talmoria;

/// <summary>Steps forward with what the wheel has brought, and lets it fly to its counter when the player claims it.</summary>
public sealed class SpinPrize : Component
{
    private const float CardWidth = 170;
    private const float UseHeight = -426;
    private const float RiseTime = 0.4f;
    private const float FadeTime = 0.5f;

    private Celebration stage = null!;
    private RewardCards cards = null!;
    private GameObject shelf = null!;
    private CanvasGroup title = null!;
    private Button btnClam = null!;
    private CanvasGroup tapGroup = null!;
    private Action claimed = null!;

    /// <summary>Shows a prize over the wheel that has brought it; it was given already.</summary>
    public static void Show(GameObject wheel, (REWARD_TYPE Type, int Quantity) prize, Action claimed)
    {
        var root = new GameObject("PopupRewardIAP", wheel);
        root.Stretch();
        root.Add<StripTicket>(static ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
        root.Add<SpinPrize>(popup =>
        {
            popup.claimed = claimed;
            popup.stage = new Celebration(root);
            popup.title = Celebration.Title(root, "Reward/Title", Tone.Pink, out _);
            popup.shelf = root.Area("Cards", 0, 0, 1, 1);
            popup.cards = new RewardCards(popup.shelf, CardWidth);
            popup.cards.Add(prize.Type, prize.Quantity);
            // Only a prize with a term gets a line about its use. The pill is 860 wide for one the
            // player doesn't know yet, else 600, and its text 40 less: 820 or 560.
            if (ItemBoostInfor.TermOf(prize.Type).Length > 0)
            {
                var width = ItemBoostInfor.IsUnknown(prize.Type) ? 860 : 600;
                popup.title.GameObject.Fill("ui/pill", 0, UseHeight, width, 52).GameObject.Text(ItemBoostInfor.Explain(prize.Type), 0, 2, width - 40, 40, 26, "Plum");
            }
            popup.btnClam = root.TapAnywhere("TaptoClaim", popup.Clam, out popup.tapGroup);
        });
    }

    /// <summary>Lets the prize fly.</summary>
    public void Clam()
    {
        AudioManage.instance.PlayButtonNormalClick();
        // Hidden first, so that a second tap can't gather the cards again.
        btnClam.GameObject.SetActive(false);
        // Hearts are the one prize that SpinWheel.Grant only notes. They are given here, and
        // nothing happens when no minutes are noted.
        SpinWheel.BeginHearts();
        title.TweenAlpha(0, FadeTime);
        stage.Fade(FadeTime);
        stage.Gather(cards.All, () => Delay(Close, FadeTime));
    }

    protected override void OnStart()
    {
        stage.Appear();
        Celebration.HoldBack(cards.All);
        MiniTopbar.Instance?.ComeForward();
        AudioManage.instance.PlayCongrat();
        EffectController.ShootConfetti(GameObject);
        RewardCards.Show(cards.All[0]);
        shelf.AnchoredPosition = new Vector2(0, 170);
        shelf.TweenLocalY(0, RiseTime).Ease(Ease.OutBack);
        tapGroup.Alpha = 0;
        // The hint waits 0.4 s and fades in for another 0.4 s, so it is fully seen 0.8 s after the
        // start.
        tapGroup.TweenAlpha(1, RiseTime).Delay(RiseTime);
    }

    private void Close()
    {
        GameObject.Destroy();
        claimed();
    }
}
