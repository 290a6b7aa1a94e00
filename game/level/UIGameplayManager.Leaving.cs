namespace Talmoria;

// The way out of a level.
public sealed partial class UIGameplayManager
{
    public void OnInitNoInternet() => UIController.Instance?.InitNoInternet();

    /// <summary>Leaves the level.</summary>
    public void CheckBackMap() => Loading();

    /// <summary>Until there is a map, the next level follows, with no booster chosen.</summary>
    public static void Loading()
    {
        foreach (var booster in PlayBooster.All) booster.Choose(false);
        LevelRoad.Open(LevelRoad.Next);
    }
}
