namespace Talmoria.Gallery;

/// <summary>The popups of the decoration over their area.</summary>
internal static class DecorationExamples
{
    [Example("Prefabs/MissionNew", "First missions")]
    private static void First(GameObject _) => Stand(1, 0);

    [Example("Prefabs/MissionNew", "Gift, one mission left")]
    private static void Gift(GameObject _) => Stand(1, 3, 3);

    [Example("Prefabs/MissionNew", "Second area")]
    private static void Second(GameObject _) => Stand(2, 6, 2);

    [Example("Prefabs/MissionNew", "All built")]
    private static void Complete(GameObject _) => Stand(1, 20, 7);

    [Example("Prefabs/SelectOptionController", "Not built")]
    private static void Plan(GameObject _) => Stand(1, 0);

    private static void Stand(int area, int built, int counted = 0)
    {
        ConnectDB.LoadDataGame();
        var suffix = area == 2 ? "2" : "";
        GameSetting._MissionDecorateData = ConnectDB.Read<Dictionary<int, MisionData>>("Mission" + suffix);
        GameSetting._MissionBigData = ConnectDB.Read<Dictionary<int, MissionBigData>>("MissionBig" + suffix);
        MissionController.processMissions = ConnectDB.Read<List<ProcessMission>>("ProcessMission" + suffix);
        foreach (var mission in MissionController.processMissions.Take(built)) (mission.Builted, mission.BuyOtion1) = (true, true);
    }
}
