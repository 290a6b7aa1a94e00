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
    private GameObject waysOn = null!;

    private void BuildReasons()
    {
        lacking = ResultCounter.Create(panel, "ui/reward/coin", "Result/Lacking", LackingWidth);
        goneHungry = ResultCounter.Create(panel, "stage/guest_angry", "Result/GoneHungry", HungryWidth);
    }

    // They stand side by side; one alone has the middle. With a rule above them the board grows by their row.
    private void ShowReasons(bool hasRule)
    {
        var (missing, guests) = (GameSetting.GOAL - GameManage.Score, GameSetting.LostGuests);
        var y = hasRule ? RuleY - RowStep : RuleY;
        Place(lacking, missing, guests > 0 ? (LackingWidth - RowWidth) / 2 : 0, y);
        Place(goneHungry, guests, missing > 0 ? (RowWidth - HungryWidth) / 2 : 0, y);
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
