namespace Talmoria;

// Why it wasn't enough: how much of the goal was missing, and how many guests left without their food.
public sealed partial class LevelFailed
{
    private const float RuleY = 11;
    private const float RowStep = 56;
    private const float LackingWidth = 196;
    private const float HungryWidth = 246;

    private IconCounter lacking = null!;
    private IconCounter goneHungry = null!;
    private Label advice = null!;
    private GameObject waysOn = null!;

    private void BuildReasons()
    {
        lacking = ResultCounter.Create(panel, "ui/reward/coin", "Result/Lacking", LackingWidth);
        goneHungry = ResultCounter.Create(panel, "stage/guest_angry", "Result/GoneHungry", HungryWidth);
        advice = CookTip.Create(panel, RuleY, RowWidth);
    }

    // They stand side by side; one alone has the middle. Who served nearly everybody reads there what brings more coins. With a rule above them the board grows by their row.
    private void ShowReasons(bool hasRule)
    {
        var (missing, guests) = (GameSetting.GOAL - GameManage.Score, GameSetting.LostGuests);
        var y = hasRule ? RuleY - RowStep : RuleY;
        var term = LostLevel.CoinAdvice;
        Place(lacking, term == null ? missing : 0, guests > 0 ? (LackingWidth - RowWidth) / 2 : 0, y);
        Place(goneHungry, term == null ? guests : 0, missing > 0 ? (RowWidth - HungryWidth) / 2 : 0, y);
        advice.GameObject.Parent!.SetActive(term != null);
        advice.GameObject.Parent.AnchoredPosition = new Vector2(0, y);
        if (term != null) advice.Bind(term);
        lacking.Icon.PictureName = imgGoal1.PictureName;
        var room = hasRule && (missing > 0 || guests > 0) ? RowStep : 0;
        imgBG.GameObject.Size = new Vector2(BoardWidth, BoardHeight + room);
        imgBG.GameObject.AnchoredPosition = new Vector2(0, -room / 2);
        help.AnchoredPosition = new Vector2(0, HelpY - room);
        waysOn.AnchoredPosition = new Vector2(0, -room);
    }

    private static void Place(IconCounter reason, int count, float x, float y)
    {
        reason.Root.SetActive(count > 0);
        reason.Root.AnchoredPosition = new Vector2(x, y);
        (reason.Text.Text, reason.Text.Style, reason.Text.Color) = ($"{count}", "Plum", Missed);
    }
}
