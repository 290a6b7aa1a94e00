namespace Talmoria;

// Opening the gift box: the way goes on to the next gate, and a chest shows what was inside.
public sealed partial class GateSight
{
    private bool isOpening;

    // What was inside and the open way are saved together, before anything is shown.
    private void OpenGift(EventName eventName, object? payload)
    {
        var (world, gate) = (GameSetting.IDWorldMap, Level);
        if (isOpening || !IsGift || payload is not int level || level != gate || BoxReward2020.Instance != null) return;
        if (ConnectDB.dicRewardBox.GetValueOrDefault(world)?.Find(box => box.Level == gate) is not { } gift) return;
        isOpening = true;
        hand.GameObject.SetActive(false);
        counter.GameObject.SetActive(false);
        var grant = new RewardGrant($"KEY_BOX{gate}", "UNLOCK_NEW_LEVEL", "KEY_BOX", true);
        foreach (var (type, quantity) in gift.Rewards) grant.Give(type, quantity);
        GameSetting.SetKeyUnlock(gift.LevelUnlock);
        GameSetting.AddScoreDailyTask(31, 1);
        Delay(() => Present(grant, gift), Play("active"));
    }

    private void Present(RewardGrant grant, ItemRewardBox gift)
    {
        GameObject.SetActive(false);
        if (gift.GiftBoxx != 0)
        {
            GameSetting.idLevelEffectGroup = gift.Level;
            UIController.Instance?.InitMysteryGift();
            GoOn();
            return;
        }
        BoxReward2020.Present(grant.Given, () =>
        {
            UIMapHandle.Instance?.EffectNewLanding(gift.LevelUnlock, gift.LevelUnlock - gift.Level);
            ObjectMap.Instance?.OpenCar();
            GoOn();
        });
    }

    private void GoOn()
    {
        isOpening = false;
        if (Alive(GameObject)) Refresh();
    }
}
