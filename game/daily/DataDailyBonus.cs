namespace Talmoria;

/// <summary>The part of the save that belongs to the login bonus.</summary>
public sealed class DataDailyBonus : DataManagerBase
{
    public override string StorageKeyPrefix => "daily_bonus";
}
