namespace Talmoria;

/// <summary>Shows the title for a moment, then goes on: a new player into the first level, all others to their map.</summary>
public sealed class TitleShow : Component
{
    private const float ShownTime = 1;

    protected override void OnStart()
    {
        Bundles.Load("common");
        ConnectDB.LoadDataGame();
        GameSetting.LoadJsonTutorials();
        Delay(GoOn, ShownTime);
    }

    private static void GoOn()
    {
        if (GameSetting.HasTutorial("Tutorial11")) LoadingNew.LoadingDataByName($"SceneMap{StoredSettings.GetInt("WorldMap", 1)}");
        else LevelRoad.Open(1);
    }
}
