namespace Talmoria;

// The time until the next level is there.
public sealed partial class ItemUpgradeHandlde
{
    private const float BlinkTime = 0.5f;
    private const float BlinkAlpha = 0.3f;

    /// <summary>Shows the time that is left, and counts on from now. While a lesson speaks the time shown stands still.</summary>
    public void CheckWaitUpgrade()
    {
        ShowTime();
        if (!IsPending(CountTime)) Repeat(CountTime, 1, 1);
    }

    /// <summary>The thing has arrived.</summary>
    public void CancelCountTime()
    {
        blink.Kill();
        Cancel(CountTime);
    }

    private void CountTime()
    {
        if (TutorialManage.Instance is { isTutorial: true }) return;
        if (Deliveries.TimeLeft(Restaurant, id) is not { } left) CancelCountTime();
        else if (left > 0) ShowTime();
        else Arrive();
    }

    private void ShowTime()
    {
        if (Deliveries.TimeLeft(Restaurant, id) is not { } left) return;
        txtTimeLeft.Text = InfoUpgrade.GetTimeInfo(Math.Max(0, left - 1));
        if (left > 0 && InfoUpgrade.Instance is { } info && info.IDItem == id) info.UpdateStateTime(left);
    }

    /// <summary>Puts the thing into its kitchen.</summary>
    public void Arrive()
    {
        CancelCountTime();
        if (Deliveries.Finish(Restaurant, id)) UpgradeController.ShowArrived(id, Restaurant);
    }

    // The star of the level that is on its way blinks.
    private void CheckEffectStar()
    {
        blink.Kill();
        var level = Level;
        if (level >= imgStar.Count || Deliveries.TimeLeft(Restaurant, id) == null) return;
        var star = imgStar[level];
        star.Alpha = 1;
        blink = star.GameObject.TweenSequence()
            .Then(star.TweenAlpha(BlinkAlpha, BlinkTime)).Call(() => star.PictureName = "ui/star")
            .Then(star.TweenAlpha(1, BlinkTime)).Call(() => star.PictureName = "ui/star_empty")
            .Forever();
    }
}
