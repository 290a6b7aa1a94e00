namespace Talmoria;

// The places of the tasks of the day.
public static partial class PositionTarget
{
    public static GameObject? ButtonDailyTask => ButtonMap.Instance?.BringForward("tasks");

    public static GameObject? btnGoDailyTask => DailyTaskController.intance?.FirstWay;

    public static GameObject? GiftDaily1 => DailyTaskController.intance?.FirstChest;
}
