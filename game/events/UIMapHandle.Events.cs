namespace Talmoria;

// When tournament, food fest and achievements open by themselves.
public sealed partial class UIMapHandle
{
    [MapPopup(MapMoment.Last, 20)]
    private static bool CheckOpenAchiNotice()
    {
        AchievementControl.CheckDataAchie();
        return AchievementControl.CheckOpenAchiNotice();
    }
}
