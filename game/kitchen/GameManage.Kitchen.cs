namespace Talmoria;

// What the level uses of the running kitchen.
public sealed partial class GameManage
{
    public List<ItemClickBase> LstItemClick => ManageRestarant.Items;

    public List<StorageBase> lstStorage => ManageRestarant.Plates;

    /// <summary>What the helping hand taps.</summary>
    public List<ItemClickBase> LstItemClickHelpingHand => ManageRestarant.HelpingHand;

    /// <summary>The figures that stand still while the level is paused.</summary>
    public Rig[] dozadudAnim => ManageRestarant.Instance?.dozadudAnim ?? [];
}
