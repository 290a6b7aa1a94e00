/*
 * A popup with three fields and two buttons with which testers change the save. DeleteKey sets the
 * stars of one level and deletes a setting, and stays open for more. Unlock rewrites the progress
 * of the current world, marks lessons as done, then hides the popup and loads the map again. Both
 * read their numbers through TryRead, but the second field means stars plus one for DeleteKey and
 * the world for Unlock.
 */
using System.Globalization;

namespace Talmoria;

/// <summary>With it testers set the stars of a level, delete a setting, or open a world up to a level.</summary>
public sealed class DeletePrefs : UIPopup
{
    private const int GiftBoosters = 3;
    private const int FirstLevelWithKeys = 11;

    private InputField txtLevel = null!;
    private InputField txtRank = null!;
    private InputField txtKey = null!;

    public override NamePopups GetNamePopup() => NamePopups.DeletePrefs;

    /// <summary>Gives a level its stars, the second number less one, and deletes the setting that is named.</summary>
    public void DeleteKey()
    {
        // With either number missing the stars are skipped, so a setting can be deleted by itself.
        if (txtLevel.Text.Length > 0 && txtRank.Text.Length > 0)
        {
            // Text that is no number ends the whole action: the setting stays and the fields keep
            // what was typed.
            if (!TryRead(out var level, out var rank)) return;
            // An entry of 1 sets no stars and 4 sets three; 0 or less changes nothing.
            if (rank > 0) DataManager.GetInstance().SetLevelStage(GameSetting.IDWorldMap, level, rank - 1);
        }
        if (StoredSettings.Has(txtKey.Text)) StoredSettings.Delete(txtKey.Text);
        txtLevel.Text = txtRank.Text = txtKey.Text = "";
    }

    /// <summary>Opens the current world, which the second number must name, up to a level.</summary>
    public void Unlock()
    {
        // Unless both numbers can be read, the world is the current one and it has a row, nothing
        // is changed and the popup stays open.
        if (!TryRead(out var level, out var world) || world != GameSetting.IDWorldMap || !MapData.map.TryGetValue(world, out var map)) return;
        // An entry of 0 becomes level 1, and one beyond the world becomes its last level.
        level = Math.Clamp(level, 1, map.maxLevelMap);
        StoredSettings.SetInt("WorldMap", world);
        var save = DataManager.GetInstance().GetDataWorld(world);
        save.UnlockState = level;
        // The first box in the list's order that fits decides. With one box of Level 10 and
        // LevelUnlock 15, level 10 sets the key unlock to 10, level 12 sets it to 15, and level 16
        // finds no box and leaves it alone.
        var gate = ConnectDB.dicRewardBox.GetValueOrDefault(world)?.FirstOrDefault(box => box.Level == level || box.LevelUnlock >= level);
        if (gate != null) GameSetting.SetKeyUnlock(gate.Level == level ? level : gate.LevelUnlock);
        SetTutorialBoostUsingTestbtn(level);
        save.TotalKeys = level - 1;
        for (var restaurant = map.ResStart; restaurant <= map.ResEnd; restaurant++)
        {
            // The comparison is strict, so a restaurant that starts exactly at the chosen level
            // isn't marked here.
            if (ResMap.dicRestaurant.TryGetValue(restaurant, out var row) && row.LevelStart < level) DataManager.GetInstance().GetDataRes(restaurant).UnlockRes = "ok";
        }
        HidePopup();
        LoadingNew.LoadingDataByName($"SceneMap{world}");
    }

    public void OnHide() => HidePopup();

    protected override void OnEnable() => ShowPopup();

    // The lessons about boosters below the level count as done, with the boosters that they bring.
    private static void SetTutorialBoostUsingTestbtn(int level)
    {
        foreach (var (booster, number) in new[] { (BOOST_TYPE.BOOST1, 1), (BOOST_TYPE.BOOST3, 3), (BOOST_TYPE.BOOST4, 4), (BOOST_TYPE.BOOST5, 5), (BOOST_TYPE.BOOST6, 6), (BOOST_TYPE.BOOST10, 10), (BOOST_TYPE.BOOST11, 11) })
        {
            // A booster that unlocks at the chosen level or later keeps its lesson open.
            if (GameSetting.LevelUnlockBoost[number] >= level) continue;
            var lesson = $"TUTORIAL_BOOST_{number}";
            // Asked before the lesson is marked below, so the gift comes only once, however often
            // a world is opened.
            if (!GameSetting.HasTutorial(lesson)) DataManager.GetInstance().m_DataCurrency.AddBooster(booster, GiftBoosters, "", "");
            GameSetting.SetTutorial(lesson, 1);
        }
        // Without the very first lesson nothing opens by itself on the map.
        GameSetting.SetTutorial("Tutorial11", 1);
        if (level > FirstLevelWithKeys) GameSetting.SetTutorial("TUTORIAL_COLLECT_KEY", 1);
    }

    private bool TryRead(out int level, out int rank)
    {
        // Set beforehand because the second parse is skipped when the first fails, and an out
        // parameter must have a value on every path.
        rank = 0;
        return int.TryParse(txtLevel.Text, CultureInfo.InvariantCulture, out level) && int.TryParse(txtRank.Text, CultureInfo.InvariantCulture, out rank);
    }

    [Template("Prefabs/UnlockTest")]
    private static GameObject Build() => Popup.Window<DeletePrefs>("UnlockTest", 620, 400, static (window, popup) =>
    {
        window.Title("").Text = "Test";
        window.Close(popup.OnHide);
        // The three fields are stored on the popup because both button actions read them there.
        // Each row sits 66 lower than the one before.
        popup.txtLevel = Field(window.Panel, "Level", 92);
        popup.txtRank = Field(window.Panel, "Stars + 1, or world", 26);
        popup.txtKey = Field(window.Panel, "Setting", -40);
        window.Panel.WideButton("", -140, -128, 250, Tone.Red, click: popup.DeleteKey).GameObject.Text("Set / delete", 0, 2, 220, 50, 28, "Red");
        window.Panel.WideButton("", 140, -128, 250, click: popup.Unlock).GameObject.Text("Unlock", 0, 2, 220, 50, 28, "Green");
    });

    private static InputField Field(GameObject panel, string name, float y)
    {
        panel.Text(name, -150, y, 240, 50, 24, align: HorizontalAlign.Right);
        return panel.Input("", 130, y, 280);
    }
}
