namespace Talmoria;

/// <summary>A short way to the player's save.</summary>
public static class DataHelper
{
    public static DataManager dataManager => DataManager.GetInstance();
}
