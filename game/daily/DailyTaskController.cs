namespace Talmoria;

/// <summary>The tasks of the day.</summary>
public sealed partial class DailyTaskController : PopupBase
{
    private static Instance<DailyTaskController> instance;

    public static DailyTaskController? intance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.DailyTask;

    protected override void OnWake() => instance.Set(this);
}
