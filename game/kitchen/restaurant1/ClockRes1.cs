namespace Talmoria;

/// <summary>An oven of the donut shop.</summary>
public sealed class ClockRes1 : ClockBase
{
    private const int LessonLevel = 4;

    private static readonly StationSteps Oven = new()
    {
        CookTime = static () => Common.TimeCookDonut * (IsLesson ? 0.5f : 1),
        BurnTime = static () => Common.TimeBurntDonut,
        Sound = static () => ManageSoundPan1.Instance,
        Rig = static clock => clock.item?.Get<ItemSpine>()?.itemEffect,
        Cooking = "Song",
        Ready = "Chin",
        Burnt = new StationPlay(static () => "Chay", false),
        Taken = "idle",
    };

    public GameObject? objClose;
    public GameObject? objOpen;

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true } || GameData.OnGetLevel(0) == LessonLevel && !GameSetting.HasTutorial($"Tutorial{GameSetting.IDWorldMap}{GameSetting.Num_Levels}");

    private bool IsOven => _typeClock is >= TypeClock.PAN1 and <= TypeClock.PAN4;

    public override void SetData()
    {
        base.SetData();
        if (IsOven) Oven.Start(this);
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (IsOven) Oven.MakeReady(this);
    }

    public override void DozadudBurn()
    {
        base.DozadudBurn();
        if (IsOven) Oven.Burn(this);
    }

    public override void GetFood()
    {
        base.GetFood();
        ObjProduct?.SetAnimation("idle", false);
        if (IsOven) Oven.Take(this);
    }

    public void CloseOven() => Open(false);

    public void OpenLoven() => Open(true);

    private void Open(bool isOpen)
    {
        objClose?.SetActive(!isOpen);
        objOpen?.SetActive(isOpen);
    }
}
