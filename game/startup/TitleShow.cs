namespace Talmoria;

/// <summary>Shows the title for a moment, then goes on to the player's next level.</summary>
public sealed class TitleShow : Component
{
    private const float ShownTime = 1;

    protected override void OnStart()
    {
        Bundles.Load("common");
        ConnectDB.LoadDataGame();
        GameSetting.LoadJsonTutorials();
        Delay(static () => LevelRoad.Open(LevelRoad.Next), ShownTime);
    }
}
