using System.Text.Json.Nodes;

namespace Talmoria;

// How a bonus pass begins, and its tiers.
public sealed partial class BonusPassController
{
    private static bool hasGreeted;
    private static string readFrom = null!;
    private static Dictionary<int, ItemBonusPass>? passList;

    /// <summary>The tiers of the pass that runs now or ran last; without one those that came with the game.</summary>
    public static IReadOnlyDictionary<int, ItemBonusPass> PassList
    {
        get
        {
            if (passList != null && Pass.DataPass == readFrom) return passList;
            readFrom = Pass.DataPass;
            return passList = ItemBonusPass.ReadAll(readFrom) is { Count: > 0 } told ? told : ConnectDB.Read<Dictionary<int, ItemBonusPass>>("BonusPass");
        }
    }

    /// <summary>A reward can be taken, or the way to one can be opened.</summary>
    public static bool HasReward
    {
        get
        {
            var (pass, book) = (Pass, new BonusBook(Pass));
            return pass.IsRunning
                && (Level > pass.LevelUnlockBonusPass || PassList.Keys.Any(tier => book.IsReached(tier) && (book.HasPremium && !book.IsTaken(tier, true) || tier < Tiers - 1 && !book.IsTaken(tier, false))));
        }
    }

    public static TimeSpan Left => Pass.End - TimeUtils.GetStableServerTime() ?? TimeSpan.Zero;

    private static DataBonusPass Pass => DataManager.GetInstance().GetCurrentBonusPass();

    /// <summary>Shows the pass to somebody who has just opened the game, once.</summary>
    [MapPopup(MapMoment.DrawnEvent, 2)]
    public static bool Greet() => !hasGreeted && (hasGreeted = ShowItself());

    /// <summary>Shows a new pass, and tiers that the last levels have reached.</summary>
    [MapPopup(MapMoment.Event, 20)]
    public static bool ShowReached() => (Pass.OPENBONUSPASS == 0 || Level > Pass.LevelUnlockBonusPass) && ShowItself();

    private static bool ShowItself()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_BONUSPASS || Left <= TimeSpan.Zero) return false;
        UIController.Instance?.InitBonusPass();
        return true;
    }

    /// <summary>Asks the server for the pass, when none runs as far as this device knows.</summary>
    public static void ConnectSever()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_BONUSPASS - 1 || Pass.IsRunning) return;
        APIServerManager.Instance?.SendPostAPI("event_getall_bonus_pass", static reply =>
        {
            if (reply.IsSucessRequest() && reply.data is JsonObject && reply.Read<DataEventBonusPass>() is { } told) Begin(told);
        });
    }

    /// <summary>Begins a pass, unless it can't be played or is over.</summary>
    public static void Begin(DataEventBonusPass told)
    {
        if (told.id == 0 || told.id_bonus_pass <= 0 || !GameSetting.TryParseExactFormat(told.time_to, out var end) || end <= TimeUtils.GetStableServerTime() || ItemBonusPass.ReadAll(told.data_pass).Count == 0) return;
        DataManager.GetInstance().m_DataCurrency.IDBonusPass = told.id_bonus_pass;
        var pass = Pass;
        if (DataManager.GetInstance().Unfold(pass) is { } known) pass.Settled = known;
        (pass.TIME_START, pass.TIME_TO, pass.ID_BUNDLE) = (told.time_from, told.time_to, told.IdBunlde);
        (pass.DataPass, pass.Levelx3BonusPass) = (told.data_pass, told.levelX3);
        kept.Value?.GameObject.Destroy();
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetPass() => (readFrom, passList, hasGreeted) = ("", null, false);
}
