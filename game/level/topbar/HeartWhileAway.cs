namespace Talmoria;

/// <summary>Whoever leaves a running level and doesn't come back has lost its heart. For whoever does, it doesn't count as used.</summary>
public sealed class HeartWhileAway : Component
{
    protected override void OnPause(bool isPause)
    {
        if (isPause)
        {
            if (GameSetting.isTruHeart || !GameSetting.IsLevelPlayed || !GameSetting.CostsHeart || GameConstan.GetHeart() < 1) return;
            GameSetting.isTruHeart = true;
            GameConstan.AddHeart(-1, false);
        }
        else if (GameSetting.isTruHeart)
        {
            GameSetting.isTruHeart = false;
            GameConstan.AddHeart(1, false);
            GameSetting.AddScoreDailyTask(DailyTaskId.HeartsUsed, -1);
        }
    }

    // A win gives back what was taken when the player turned to another window before closing this one.
    protected override void OnQuit()
    {
        GameManage.Instance?.DecideWin();
        OnPause(!GameSetting.isGamewin);
    }
}
