namespace Talmoria;

/// <summary>Brings the points of won levels to the tournament.</summary>
public static partial class PushScoreEvent
{
    /// <summary>Without a tournament the points of the level are void.</summary>
    public static void PushScore()
    {
        if (GameSetting.EventInfo.id == 0) GameSetting.ScorePlus = 0;
    }
}
