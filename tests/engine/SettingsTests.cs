namespace Talmoria.Engine.Tests;

public sealed class SettingsTests
{
    [Fact]
    public void Values_outlive_the_game_with_their_kind()
    {
        using var game = new HeadlessGame();
        StoredSettings.SetInt("Coin", 40);
        StoredSettings.SetFloat("Price", 0.1f);
        StoredSettings.SetFloat("coin", 7);
        StoredSettings.SetInt("coin", 8);
        StoredSettings.SetText("Name", "Thịt\n\"'; DROP TABLE setting");
        StoredSettings.SetText("Gone", "x");
        game.Restart();
        StoredSettings.Delete("Gone");
        game.Restart();
        Assert.Equal((40, 8, 0.1f, "Thịt\n\"'; DROP TABLE setting"), (StoredSettings.GetInt("Coin"), StoredSettings.GetInt("coin"), StoredSettings.GetFloat("Price"), StoredSettings.GetText("Name")));
        Assert.False(StoredSettings.Has("Gone"));
        Assert.Equal((-1, 2f, "no"), (StoredSettings.GetInt("Price", -1), StoredSettings.GetFloat("Coin", 2), StoredSettings.GetText("Gone", "no")));
    }
}
