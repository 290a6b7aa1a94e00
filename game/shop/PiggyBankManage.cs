namespace Talmoria;

/// <summary>The piggy bank, which won levels fill with gems.</summary>
public static partial class PiggyBankManage
{
    /// <summary>Puts the gems of a won level into it, once there is one.</summary>
    public static void AddPiggyBankPoint(int levelStage) { }
}
