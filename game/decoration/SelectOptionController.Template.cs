/*
 * Lays out the popup for three looks and moves its parts. Build makes the pages, buttons, price
 * bubble and hand and fills the fields for them, so it has to run before OnEnable, which starts
 * the hand, opens the pages and calls Look. A resized screen calls Look again.
 */
namespace Talmoria;

public sealed partial class SelectOptionController
{
    /// <summary>
    /// Three pages of 216 and two gaps of 6 take 660 of the 704, which leaves 22 at each end.
    /// </summary>
    private const float Width = 3 * OptionPage.Width + 56;
    private const float Height = OptionPage.Height + 32;
    private const float UsualPlace = -260;
    private const float PlaceInSecondArea = -230;
    private const float Gap = 8;
    private const float ButtonSize = 92;
    private const float HandReach = 24;
    private const float HandHeight = -14;
    private const float HandGlide = 0.35f;
    private const float HandRest = 0.9f;

    /// <summary>The panel with the looks.</summary>
    public GameObject RectBG { get; private set; } = null!;

    [Template("Prefabs/SelectOptionController")]
    private static GameObject Build()
    {
        var root = new GameObject("SelectOption");
        root.Stretch();
        return root.Add<SelectOptionController>(popup =>
        {
            var panel = popup.RectBG = root.Area("Panel", 0, UsualPlace, Width, Height);
            panel.Fill("ui/panel/popup", 0, 0, Width, Height).TakesTaps = true;
            for (var i = 0; i < Looks; i++)
            {
                // A copy for each round: the click would otherwise read i after the loop, when it
                // is 3 for all pages.
                var look = i + 1;
                // Hinges at 1 and 0 put the turning edges of the outer pages next to the middle
                // one.
                popup.pages.Add(new OptionPage(panel, (i - 1) * (OptionPage.Width + 6), i switch { 0 => 1, 1 => 0.5f, _ => 0 }, () => popup.SetOption(look)));
            }
            popup.btnClose = panel.CloseButton(-Width / 2 - 52, 0, popup.Hide);
            popup.btnChoose = panel.RoundButton("ui/button/round_green", Width / 2 + 64, 0, ButtonSize, popup.ChooseOption);
            popup.btnChoose.GameObject.Picture("ui/check", 0, 4, ButtonSize * 0.6f);
            popup.AddBubble();
            popup.hand = panel.PointingHand(Vector2.Zero).GameObject;
        }).GameObject;
    }

    // The hand goes from look to look, since each may be tried.
    private void LeadHand()
    {
        Vector2 PlaceOn(OptionPage page) => new(page.X + HandReach, HandHeight);
        // Starting on the last page, where each round ends, lets the loop repeat without a jump.
        hand.AnchoredPosition = PlaceOn(pages[^1]);
        var way = hand.TweenSequence();
        foreach (var page in pages) way = way.Then(hand.TweenAnchoredPosition(PlaceOn(page), HandGlide).Delay(HandRest));
        way.Forever();
    }

    private void AddBubble()
    {
        bupbleGem = btnChoose.GameObject.Fill("ui/panel/tooltip", 0, 84, 146, 62).GameObject;
        bupbleGem.Picture("ui/panel/tooltip_tip", 0, -34);
        imgIconGemBupble = bupbleGem.Icon("ui/reward/gem", -38, 2, 42, 42);
        txtnumGem = bupbleGem.Text("", 22, 3, 78, 40, 27, "Brown");
    }

    private void Look()
    {
        if (DecorateController.Instance is not { } decoration) return;
        var place = decoration.IDDecorate == 2 ? PlaceInSecondArea : UsualPlace;
        RectBG.AnchoredPosition = new Vector2(0, place);
        // The object gets the height between panel and top edge: usually from -260 + 96 + 8 = -156
        // up to 8 below the top.
        PichZoom.Instance?.LookAt(decoration.ObjectOf(IDMission).Seen, place + Height / 2 + Gap, Screen.Height / 2 - Gap);
    }

    // The outer pages open over the middle one; then the buttons appear.
    private void AnimBook()
    {
        // At 200 degrees the cosine is negative, so the cover shows until 270; at 360 the page
        // lies flat.
        pages[2].Open(200, 360, 0);
        var buttons = new[] { btnChoose.GameObject, btnClose.GameObject };
        foreach (var button in buttons) button.GetOrAdd<CanvasGroup>().Alpha = 0;
        // Starts 0.15 later than the other page and so ends last; the buttons wait for it.
        pages[0].Open(150, 0, 0.15f).OnDone(() =>
        {
            foreach (var button in buttons)
            {
                button.LocalScale = new Vector2(0.85f);
                button.Get<CanvasGroup>()!.TweenAlpha(1, 0.2f).Ease(Ease.Linear);
                button.TweenSequence().Then(button.TweenScale(1.02f, 0.15f)).Then(button.TweenScale(0.995f, 0.1f)).Then(button.TweenScale(1, 0.1f));
            }
        });
    }
}
