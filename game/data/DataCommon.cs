namespace Talmoria;

/// <summary>What the save holds about nothing in particular.</summary>
public sealed class DataCommon : DataManagerBase
{
    public override string StorageKeyPrefix => "common";
}
