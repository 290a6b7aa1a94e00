namespace Talmoria;

/// <summary>How far the player has come with each achievement.</summary>
public sealed partial class DataAchievement
{
    public void AddScoreAchiment(int id, int number) => StoredSettings.SetInt($"Achievement{id}", StoredSettings.GetInt($"Achievement{id}") + number);
}
