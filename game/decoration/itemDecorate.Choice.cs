namespace Talmoria;

// What happens when the player tries a look, or decides for one.
public sealed partial class itemDecorate
{
    private MisionData Mission => GameSetting._MissionDecorateData[ID];

    // The event carries the mission, the look, and whether the player has decided.
    private void SetOption(EventName eventName, object? payload)
    {
        if (payload is not (int mission, int look, bool isDecided) || mission != ID) return;
        option = look;
        UpdateUI();
        if (isDecided) Decide(look);
        else SelectOptionController.Instance?.ShowPrice(Progress.Builted && !Progress.Has(look) ? Mission.Gem : 0);
    }

    private void Decide(int look)
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        if (Progress.Builted)
        {
            if (!Progress.Has(look) && !IsLookGranted() && !TryPay(look)) return;
            Keep(look);
            AnimBuild(false);
        }
        else if (wallet.TotalCard >= Mission.Card)
        {
            DecorateController.Instance!.PlusProcessMSB();
            GameSetting.AddScoreDailyTask(DailyTaskId.Decorations, 1);
            GameSetting.AddScoreDailyTask(DailyTaskId.MoreDecorations, 1);
            wallet.TotalCard -= Mission.Card;
            TopBarMap.Instance?.UpdateCard();
            Build(look);
        }
        else if (TryPay(look))
        {
            Build(look);
        }
    }

    // A look costs nothing after an ad, and in a lesson.
    private static bool IsLookGranted() => SelectOptionController.Instance is { IsPaidByAd: true } || TutorialManage.Instance is { isTutorial: true };

    private bool TryPay(int look)
    {
        if (!UIController.HasGems(Mission.Gem)) return false;
        if (Mission.Gem > 0) GameConstan.AddGem("BUY_ OPTION_DECO", Progress.Builted && look != 2 ? "Spent" : "spent", "Buy_Option", -Mission.Gem, true);
        if (Progress.Builted) MyFirebaseTracking.TrackChangeMission("Gem", GameSetting.isUserTest);
        return true;
    }

    private void Build(int look)
    {
        Progress.Builted = true;
        Keep(look);
        AnimBuild(true);
    }

    private void Keep(int look)
    {
        Progress.Own(look);
        DecorateController.Instance!.Save(ID, look);
    }
}
