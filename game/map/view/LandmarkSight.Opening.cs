namespace Talmoria;

// A landmark that has all its keys comes alive, opens the way and brings mystery gifts.
public sealed partial class LandmarkSight
{
    private const int LevelsOpened = 10;

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.UnlockGift, Open);

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.UnlockGift, Open);
        GameSetting.isTapingLandmark = false;
    }

    // The open way is saved before anything is shown.
    private void Open(EventName eventName, object? payload)
    {
        if (payload is not int level || level != Level || !IsReady || GameSetting.isTapingLandmark) return;
        GameSetting.isTapingLandmark = true;
        GameSetting.SetKeyUnlock(Level + LevelsOpened);
        StoredSettings.SetText($"Unlock{GameSetting.IDWorldMap}{Level}", "Ok");
        GameSetting.Num_LevelsTmp = Level;
        hand.GameObject.SetActive(false);
        Delay(() =>
        {
            GameSetting.isTapingLandmark = false;
            GameSetting.idLevelEffectGroup = Level;
            UIController.Instance?.InitMysteryGift();
            ObjectMap.Instance?.OpenCar();
        }, Play("active"));
    }
}
