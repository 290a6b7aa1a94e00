namespace Talmoria;

// Every build with cards also fills the big mission, whose full steps are gifts.
public sealed partial class DecorateController
{
    /// <summary>How far each step is.</summary>
    public List<ProcessMissionBig> lstProcessMSB { get; private set; } = [];

    /// <summary>Counts a build into the first step that still has room. A full step may wait for the player to take its gift.</summary>
    public void PlusProcessMSB()
    {
        if (lstProcessMSB.TrueForAll(static step => step.Rewarded)) return;
        Count();
        SaveBigMission();
        MissionController.UserinteractMission = true;
    }

    public void SaveBigMission() => Write(BigMissionKey, lstProcessMSB);

    private void Count()
    {
        var first = lstProcessMSB.FindIndex(static step => !step.Rewarded);
        var open = lstProcessMSB.FindIndex(first, step => step.process < NeedOf(step));
        if (open >= 0) lstProcessMSB[open].process++;
    }

    private int NeedOf(ProcessMissionBig step) => GameSetting._MissionBigData[lstProcessMSB.IndexOf(step)].CountNeed;

    private void LoadBigMission()
    {
        GameSetting._MissionBigData = ConnectDB.Read<Dictionary<int, MissionBigData>>("MissionBig" + Suffix);
        lstProcessMSB = ConnectDB.Read<List<ProcessMissionBig>>("ProcessMissionBig" + Suffix);
        var saved = Read<ProcessMissionBig>(BigMissionKey, static step => step.Level);
        foreach (var step in lstProcessMSB)
        {
            if (saved[step.Level].LastOrDefault() is { } progress) (step.process, step.Rewarded) = (progress.process, progress.Rewarded);
        }
        if (saved.Count > 0 || Saved.GetString(BigMissionKey).Length == 0) return;
        // The text can't be read, so what was built counts anew.
        foreach (var _ in MissionController.processMissions.Where(static mission => mission.Builted)) Count();
    }
}
