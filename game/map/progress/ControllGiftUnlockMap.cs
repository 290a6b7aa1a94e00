namespace Talmoria;

/// <summary>The gift box at the level where the path is barred: it gives its rewards and opens the way to the next one.</summary>
public sealed class ControllGiftUnlockMap : Component
{
    /// <summary>The box has been opened and still stands there.</summary>
    public bool IsOpening { get; private set; }

    /// <summary>Opens the box when the keys are there. While a chest is open nothing more is given.</summary>
    public void UnlockGift()
    {
        if (IsOpening || BoxReward2020.Instance is { HoldsUp: true } || !KeyLock.HasKeys || KeyLock.Present != KeyLock.Kind.GiftBox || KeyLock.BoxAt(KeyLock.Level) is not { } box) return;
        IsOpening = true;
        // Whoever opens one needs no lesson about it.
        GameSetting.SetTutorial(PlayerPrefKey.UNLOCKGIFT, 1);
        IReadOnlyList<(REWARD_TYPE Type, int Quantity)> given = [];
        DataSyncUtils.ByItself(() =>
        {
            given = KeyLock.OpenBox(box);
            // Two gifts in a row would be one too many.
            if (box.GiftBoxx == 0) given = [.. given, .. MoreTutorialBase.HandOverBooster()];
        });
        var sight = Get<GateSight>()!;
        sight.HideMarks();
        // What isn't a surprise opens on the table.
        var seconds = box.GiftBoxx != 0 ? sight.Play("active") : 0;
        Hurry.For(this, seconds);
        StartRoutine(Present(box, given, seconds));
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.UnlockGift, UnlockLevel);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.UnlockGift, UnlockLevel);

    private void UnlockLevel(EventName eventName, object? payload)
    {
        if (payload is int level && level == KeyLock.Level) UnlockGift();
    }

    private IEnumerator<Wait> Present(ItemRewardBox box, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> given, float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.Until(static () => MapCourse.HasRoom);
        GameObject.SetActive(false);
        IsOpening = false;
        if (box.GiftBoxx != 0)
        {
            GameSetting.idLevelEffectGroup = box.Level;
            UIController.Instance?.InitMysteryGift();
            yield break;
        }
        BoxReward2020.Present<GiftBoxReward>(given, () =>
        {
            UIMapHandle.Instance?.EffectNewLanding(KeyLock.Level, KeyLock.Level - box.Level);
            ObjectMap.Instance?.OpenCar();
        });
    }
}
