namespace Talmoria;

/// <summary>The list of achievements.</summary>
public sealed partial class AchievementControl : PopupBase
{
    private static Instance<AchievementControl> instance;

    public static AchievementControl? intance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.UIAchievement;

    protected override void OnWake() => instance.Set(this);
}
