/*
 * Gives the donut ovens their cooking data and their door. The base class gets times, sound, rig
 * and animation names from Steps, which has them for PAN1 to PAN4 and null for other types. Open
 * shows one of the two door objects and hides the other.
 */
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

    /// <summary>
    /// A running tutorial counts at any level; level 4 counts while HasTutorial is false for the
    /// key. Either halves the baking time.
    /// </summary>
    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true } || GameData.OnGetLevel(0) == LessonLevel && !GameSetting.HasTutorial(BaseTutorial.Key);

    protected override StationSteps? Steps => _typeClock is >= TypeClock.PAN1 and <= TypeClock.PAN4 ? Oven : null;

    public override void GetFood()
    {
        base.GetFood();
        ObjProduct?.SetAnimation("idle", false);
    }

    public void CloseOven() => Open(false);

    public void OpenLoven() => Open(true);

    private void Open(bool isOpen)
    {
        objClose?.SetActive(!isOpen);
        objOpen?.SetActive(isOpen);
    }
}
