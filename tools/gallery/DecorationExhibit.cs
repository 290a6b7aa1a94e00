using System.Globalization;

namespace Talmoria.Gallery;

/// <summary>A decoration area of which this part is built, with all objects in one look.</summary>
internal sealed class DecorationExhibit(string name, int area) : SceneExhibit(name)
{
    private const string FirstVisit = "first visit";
    private const string Gift = "gift";

    private static readonly int[] Parts = [0, 25, 50, 75, 100];

    public override IReadOnlyList<string> States => [FirstVisit, Gift, .. from part in Parts from look in Enumerable.Range(1, part == 0 ? 1 : 3) select $"{part} look {look}"];

    public override void Prepare(string? state)
    {
        var (part, look) = state?.Split(" look ") is [var first, var second]
            ? (int.Parse(first, CultureInfo.InvariantCulture), int.Parse(second, CultureInfo.InvariantCulture))
            : (0, 1);
        Build(area, part / 100f, look);
        if (state == Gift)
        {
            DataManager.GetInstance().m_DataDecorate.SetString(
                area == 2 ? "Processmsb2" : "Processmsb", Json.Write(new[] { new ProcessMissionBig { Level = 1, process = int.MaxValue } }));
        }
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE, state == FirstVisit ? 0 : 1);
    }

    /// <summary>Makes a player who has built a part of an area.</summary>
    public static void Build(int area, float part, int look)
    {
        ConnectDB.LoadDataGame();
        GameData.OnSetLevelUnlock(1, GameSetting.LEVEL_UNLOCK_DECORATE);
        var missions = ConnectDB.Read<List<ProcessMission>>(area == 2 ? "ProcessMission2" : "ProcessMission");
        var objects = missions.Take((int)(missions.Count * part)).Select(mission => new DataDecorate { decorate_id = mission.ID, option = look, active = true });
        DataManager.GetInstance().m_DataDecorate.SetString(area == 2 ? "Decorate2Data" : "DecorateData", Json.Write(objects));
    }

    // The list of missions would open by itself.
    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        if (UIMapHandle.Instance is { } map) map.CheckFirstShowMission = false;
    }
}
