namespace Talmoria;

/// <summary>All parts of a player's save.</summary>
public sealed class DataModel
{
    public DataModel() => listDatas = [common, achievement, dailyBonus, currency, decorate, happiness, store, starterPack, tutorial, unlockState, settledPasses, trail];

    public DataAdsCross adsCross { get; } = new();

    public DataCommon common { get; } = new();

    public DataAchievement achievement { get; } = new();

    public DataDailyBonus dailyBonus { get; } = new();

    public DataCurrency currency { get; } = new();

    public DataDecorateSync decorate { get; } = new();

    public DataSocial social { get; } = new();

    public DataManagerBase happiness { get; } = new("happiness");

    public DataManagerBase store { get; } = new("store");

    public DataManagerBase downloadKey { get; } = new("key_downloaded");

    public DataManagerBase starterPack { get; } = new("starter_pack");

    public DataManagerBase tutorial { get; } = new("tutorial");

    public DataManagerBase unlockState { get; } = new("unl_state");

    /// <summary>A line for each pass that is over, by the prefix of its parts.</summary>
    public DataManagerBase settledPasses { get; } = new("settled_passes");

    /// <summary>How often each device has brought something new to the server.</summary>
    public DataManagerBase trail { get; } = new("trail");

    public DataManagerBase evtPopupData { get; } = new("evtpopup_data");

    /// <summary>What a full push to the cloud save carries, besides the parts that exist once for each restaurant, world or pass.</summary>
    public IReadOnlyList<DataManagerBase> listDatas { get; }

    public Dictionary<int, DataRestaurant> restaurants { get; } = [];

    public Dictionary<int, DataWorldmap> worldmaps { get; } = [];

    public Dictionary<int, DataSeasonPass> dataSeasonPass { get; } = [];

    public Dictionary<int, DataBonusPass> dataBonusPass { get; } = [];

    /// <summary>Reads everything again, after the stored settings were replaced.</summary>
    public void LoadAllDatas()
    {
        achievement.LoadAchievement();
        foreach (var part in new DataManagerBase[] { common, dailyBonus, currency, decorate, social, happiness, store, downloadKey, tutorial, starterPack, unlockState, settledPasses, trail }) part.LoadAllDatas();
        restaurants.Clear();
        worldmaps.Clear();
        dataSeasonPass.Clear();
        dataBonusPass.Clear();
    }
}
