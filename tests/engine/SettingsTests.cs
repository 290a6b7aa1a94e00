using Microsoft.Data.Sqlite;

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
        Assert.Equal(
            (40, 8, 0.1f, "Thịt\n\"'; DROP TABLE setting"),
            (StoredSettings.GetInt("Coin"), StoredSettings.GetInt("coin"), StoredSettings.GetFloat("Price"), StoredSettings.GetText("Name")));
        Assert.False(StoredSettings.Has("Gone"));
        Assert.Equal((-1, 2f, "no"), (StoredSettings.GetInt("Price", -1), StoredSettings.GetFloat("Coin", 2), StoredSettings.GetText("Gone", "no")));
    }

    [Fact]
    public void A_text_with_half_a_letter_costs_no_other_value()
    {
        using var game = new HeadlessGame();
        StoredSettings.SetInt("Coin", 40);
        StoredSettings.SetText("Name", "Ann 😀"[..5]);
        game.Restart();
        game.Step();
        Assert.Equal((40, "Ann \ufffd"), (StoredSettings.GetInt("Coin"), StoredSettings.GetText("Name")));
    }

    [Fact]
    public void A_save_that_comes_back_with_its_folder_is_kept_and_played_on()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        StoredSettings.SetInt("Coin", 40);
        game.Restart();
        StoredSettings.Close();
        foreach (var file in Saves()) File.Move(file, file + ".away");
        StoredSettings.SetInt("Coin", 1);
        foreach (var file in Saves(".away")) File.Move(file, file[..^5]);
        StoredSettings.Save();
        Assert.Equal(StorageTrouble.NothingStored, StoredSettings.Trouble);
        StoredSettings.SetInt("Coin", 2);
        game.Restart();
        Assert.Equal((40, StorageTrouble.None), (StoredSettings.GetInt("Coin"), StoredSettings.Trouble));
    }

    /// <summary>Whether the game began with a save of its own, which then goes on beside the one of the drive.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_drive_that_is_mounted_over_the_running_game_keeps_its_save(bool hasOwn)
    {
        var drive = Directory.CreateTempSubdirectory("talmoria-");
        using (new HeadlessGame(folder: drive.FullName))
        {
            foreach (var coins in (int[])[20, 40]) Store(coins);
        }
        using var game = new HeadlessGame { FailsOnErrors = false };
        Store(1);
        if (hasOwn) game.Restart();
        Assert.Equal(1, StoredSettings.GetInt("Coin"));
        foreach (var file in drive.GetFiles("settings*.db")) file.CopyTo(DataFolder.File(file.Name), true);
        drive.Delete(true);
        Store(2);
        game.Restart();
        Assert.Equal((hasOwn ? 2 : 40, hasOwn ? 2 : 0), (StoredSettings.GetInt("Coin"), Directory.GetFiles(DataFolder.Path, "settings*.db.damaged-*").Length));

        static void Store(int coins)
        {
            StoredSettings.SetInt("Coin", coins);
            StoredSettings.Save();
        }
    }

    private static string[] Saves(string ending = "") => Directory.GetFiles(DataFolder.Path, "settings*.db" + ending);

    [Theory]
    [InlineData("gone", 0)]
    [InlineData("empty", 0)]
    [InlineData("cut", 1)]
    [InlineData("zeroed", 1)]
    [InlineData("scribbled", 1)]
    [InlineData("flipped", 1)]
    public void A_damaged_file_costs_nothing_while_its_copy_is_good(string damage, int setAside)
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        StoreMuch();
        game.Restart();
        Damage("settings.db", damage);
        game.Restart(killed: true);
        AssertMuch();
        Assert.Contains(game.LogLines, static line => line.Contains("come from their copy"));
        Assert.Equal(setAside, game.LogLines.Count(static line => line.Contains("settings.db are damaged")));
        Assert.Equal(setAside, Directory.GetFiles(DataFolder.Path, "settings.db.damaged-*").Length);

        StoredSettings.SetInt("later", 5);
        game.Restart();
        Damage("settings-copy.db", damage);
        game.Restart(killed: true);
        AssertMuch();
        Assert.Equal(5, StoredSettings.GetInt("later"));
    }

    [Fact]
    public void With_both_files_damaged_the_game_begins_anew_and_keeps_them_aside()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        StoreMuch();
        game.Restart();
        Damage("settings.db", "zeroed");
        Damage("settings-copy.db", "cut");
        game.Restart(killed: true);
        Assert.False(StoredSettings.Has("key 7"));
        StoredSettings.SetInt("new", 1);
        game.Restart();
        Assert.Equal(1, StoredSettings.GetInt("new"));
        Assert.Equal(2, Directory.GetFiles(DataFolder.Path, "*.damaged-*").Length);
    }

    [Fact]
    public void A_file_cut_off_within_a_long_value_is_set_aside_too()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        StoredSettings.SetText("long", new string('x', 20_000));
        game.Restart();
        File.Delete(DataFolder.File("settings.db"));
        using (var file = File.OpenWrite(DataFolder.File("settings-copy.db"))) file.SetLength(file.Length - 3000);
        game.Restart(killed: true);
        Assert.Equal(StorageTrouble.SaveSetAside, StoredSettings.Trouble);
    }

    [Fact]
    public void A_file_damaged_during_the_game_is_written_anew()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        StoreMuch();
        GameLoop.Pause(true);
        Damage("settings.db", "zeroed");
        Damage("settings-copy.db", "gone");
        StoredSettings.SetInt("later", 5);
        game.Restart();
        AssertMuch();
        Assert.Equal(5, StoredSettings.GetInt("later"));
    }

    [Fact]
    public void Settings_locked_by_another_program_are_neither_lost_nor_overwritten()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        StoreMuch();
        game.Restart();
        using (Lock("settings.db"))
        {
            using (Lock("settings-copy.db"))
            {
                game.Restart(killed: true);
                Assert.False(StoredSettings.Has("key 7"));
                StoredSettings.SetInt("key 7", -1);
            }
            game.Restart();
            AssertMuch();
            StoredSettings.SetInt("later", 6);
            GameLoop.Pause(true);
        }
        game.Restart();
        AssertMuch();
        Assert.Equal(6, StoredSettings.GetInt("later"));
        Assert.Contains(game.LogLines, static line => line.Contains("stores nothing"));
    }

    [Fact]
    public void Without_a_folder_to_write_the_game_runs_and_says_so()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        Assert.True(DataFolder.WriteText("file", ""));
        DataFolder.Path = DataFolder.File("file/data");
        game.Restart();
        StoredSettings.SetInt("Coin", 5);
        Assert.False(DataFolder.WriteText("cache/a.txt", "a"));
        GameLoop.Pause(true);
        game.Run(1);
        Assert.Equal(5, StoredSettings.GetInt("Coin"));
        Assert.Contains(game.LogLines, static line => line.Contains("data folder can't be written"));
        Assert.Contains(game.LogLines, static line => line.Contains("can't be stored now"));
    }

    [Fact]
    public void Deleting_all_keeps_what_was_asked_for_in_one_writing()
    {
        using var game = new HeadlessGame();
        StoreMuch();
        game.Restart();
        StoredSettings.DeleteAll(except: ["key 7", "key 8", "unknown"]);
        game.Restart();
        Assert.Equal((7, 8, false, false), (StoredSettings.GetInt("key 7"), StoredSettings.GetInt("key 8"), StoredSettings.Has("key 9"), StoredSettings.Has("unknown")));
    }

    private static void StoreMuch()
    {
        for (var i = 0; i < 500; i++) StoredSettings.SetInt($"key {i}", i);
        StoredSettings.SetText("save", new string('x', 30_000));
    }

    private static void AssertMuch()
    {
        for (var i = 0; i < 500; i++) Assert.Equal(i, StoredSettings.GetInt($"key {i}", -1));
        Assert.Equal(30_000, StoredSettings.GetText("save").Length);
    }

    private static void Damage(string name, string how)
    {
        var path = DataFolder.File(name);
        var content = File.ReadAllBytes(path);
        switch (how)
        {
            case "gone":
                File.Delete(path);
                return;
            case "empty": content = []; break;
            case "cut": content = content[..(content.Length / 2)]; break;
            case "zeroed": content = new byte[content.Length]; break;
            case "flipped": content[content.AsSpan().IndexOf("xxxxxxxx"u8)] ^= 1; break;
            case "scribbled": new Random(1).NextBytes(content.AsSpan(4096 * 2, 4096)); break;
        }
        File.WriteAllBytes(path, content);
    }

    private static SqliteConnection Lock(string name)
    {
        var connection = new SqliteConnection($"Data Source={DataFolder.File(name)};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = "BEGIN EXCLUSIVE";
        command.ExecuteNonQuery();
        return connection;
    }
}
