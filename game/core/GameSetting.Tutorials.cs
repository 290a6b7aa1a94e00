namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>Whether the player has finished a lesson.</summary>
    public static bool HasTutorial(string _key) => DataManager.GetInstance().GetTutorial(_key) != 0;

    /// <summary>Begins the lesson of this level, if it has one.</summary>
    public static void LoadTutorials() { }
}
