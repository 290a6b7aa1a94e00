namespace Talmoria;

// What the save holds about the area. Everything is matched by its number, so that missions can be added, and what one text has lost the other one still tells.
public sealed partial class DecorateController
{
    private const int UsualLook = 2;

    private List<DataDecorate> dataDecorates = [];

    private static DataDecorateSync Saved => DataManager.GetInstance().m_DataDecorate;

    private string Suffix => SuffixOf(IDDecorate);

    private string ObjectKey => IDDecorate == 2 ? nameof(DataDecorateSync.Decorate2Data) : nameof(DataDecorateSync.DecorateData);

    private string BigMissionKey => IDDecorate == 2 ? nameof(DataDecorateSync.Processmsb2) : nameof(DataDecorateSync.Processmsb);

    /// <summary>Reads how far the missions of an area are, and what they cost.</summary>
    public static void LoadMissions(int area)
    {
        GameSetting._MissionDecorateData = ConnectDB.Read<Dictionary<int, MisionData>>("Mission" + SuffixOf(area));
        var saved = Read<ProcessMission>(MissionKeyOf(area), static mission => mission.ID);
        MissionController.processMissions = ConnectDB.Read<List<ProcessMission>>("ProcessMission" + SuffixOf(area));
        foreach (var mission in MissionController.processMissions)
        {
            if (saved[mission.ID].LastOrDefault() is not { } progress) continue;
            (mission.Builted, mission.BuyOtion1, mission.BuyOtion2, mission.BuyOtion3) = (progress.Builted, progress.BuyOtion1, progress.BuyOtion2, progress.BuyOtion3);
        }
    }

    /// <summary>Saves that an object stands there in a look, together with how far the missions are.</summary>
    public void Save(int mission, int look)
    {
        var data = dataDecorates.First(saved => saved.decorate_id == mission);
        (data.option, data.active) = (look, true);
        Write(MissionKeyOf(IDDecorate), MissionController.processMissions);
        Write(ObjectKey, dataDecorates);
    }

    private static string SuffixOf(int area) => area == 2 ? "2" : "";

    private static string MissionKeyOf(int area) => area == 2 ? nameof(DataDecorateSync.MissionDecorate2Process) : nameof(DataDecorateSync.MissionDecorateProcess);

    private static void Write<T>(string key, List<T> progress) => Saved.SetString(key, Json.Write(progress));

    private static ILookup<int, T> Read<T>(string key, Func<T, int> number) => SavedText.ReadList<T>(Saved.GetString(key, ""), key).ToLookup(number);

    private void LoadObjects()
    {
        var saved = Read<DataDecorate>(ObjectKey, static data => data.decorate_id);
        dataDecorates = [.. lstClone.Select(item => saved[item.ID].LastOrDefault() ?? new DataDecorate { decorate_id = item.ID })];
        foreach (var data in dataDecorates)
        {
            var mission = MissionController.processMissions.First(mission => mission.ID == data.decorate_id);
            var isStanding = data is { active: true, option: >= 1 and <= 3 };
            if (mission.Builted && !isStanding) (data.option, data.active) = (Enumerable.Range(1, 3).FirstOrDefault(mission.Has, UsualLook), true);
            else if (!mission.Builted && isStanding) mission.Builted = true;
            if (mission.Builted) mission.Own(data.option);
        }
        if (Saved.GetString(ObjectKey).Length == 0) DataSyncUtils.ByItself(() => Write(ObjectKey, dataDecorates));
    }
}
