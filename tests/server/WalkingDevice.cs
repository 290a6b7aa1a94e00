using System.Globalization;
using System.Text.Json;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>One device of a walk, in a game of its own. It is told by words what to do, and tells how it stands.</summary>
public static class WalkingDevice
{
    private const string Line = "walk";
    private const int Things = 5;
    private const int UpgradePrice = 5;
    private const int OrderPrice = 60;
    private const int OrderTime = 600;

    // Every device finds them by itself, and tells nobody.
    private static readonly string[] FirstValues = ["PlayerMaxHeart", "boost7", "boost8", "boost9", "boost26", "level_key_lock", "map_coin", "total_card", "IdSSP", "IdBonusPass", "StageOffer"];

    private static Random chance = new(1);
    private static string address = "";
    private static bool isCut;
    private static bool losesAnswers;
    private static bool isSlow;
    private static readonly List<Action> late = [];

    private static DataManager Data => DataManager.GetInstance();

    private static DataCurrency Wallet => Data.m_DataCurrency;

    private static DataWorldmap World => Data.GetDataWorld(1);

    // Parts that are far from each other in the save, all with the number of the last deed.
    private static DataManagerBase[] Witnesses => [Wallet, DataManager.GetDataModel().store, Data.GetDataRes(8)];

    public static string Obey(HeadlessGame game, string order)
    {
        var words = order.Split(' ');
        var number = words.Length > 1 && double.TryParse(words[1], CultureInfo.InvariantCulture, out var told) ? told : 0;
        switch (words[0])
        {
            case "begin":
                (address, chance, isCut, losesAnswers, isSlow) = (words[1], new Random(1), false, false, false);
                // They were for the device that this process played before.
                late.Clear();
                Connect();
                break;
            case "close" or "kill":
                isSlow = false;
                if (words[0] == "kill") late.Clear();
                LetAll();
                game.Restart(killed: words[0] == "kill");
                Connect();
                UIMapHandle.LoadUpgradesOnTheirWay();
                break;
            case "login":
                APIServerManager.Instance!.DoLogin();
                break;
            case "signin":
                APIServerManager.Instance!.LoginByFacebook(null, words[1]);
                game.Run(1);
                // As a second later.
                StoredSettings.Save();
                break;
            case "code":
                var code = "";
                Services.SocialNetwork.MakeCode(made => code = made ?? "");
                game.RunUntil(() => code.Length > 0, 5);
                return code;
            case "move":
                DataLoginUtils.MoveTo(address = words[1]);
                APIServerManager.Instance!.DoLogin();
                break;
            case "map":
                game.Load("SceneMap1");
                break;
            case "run":
                for (var left = number; left > 0; left--)
                {
                    game.Run(Math.Min(left, 1));
                    if (late.Count > 0 && chance.Next(5) == 0) LetOne();
                }
                // Game time runs faster here than the clock by which settings are written.
                StoredSettings.Save();
                break;
            case "return":
                GameLoop.Pause(true);
                GameLoop.Pause(false);
                game.Run(1);
                break;
            case "sleep":
                game.Time.Advance(number * 3600);
                break;
            case "clock":
                game.Time.UtcNow = game.Time.UtcNow.AddHours(number);
                break;
            case "network":
                (isCut, losesAnswers, isSlow) = (words[1] == "cut", words[1] == "lossy", words[1] == "slow");
                if (!isSlow) LetAll();
                break;
            case "answer":
                if (APIServerManager.Instance!.IsChooseData && WaitForQuestion(game)) ConfirmLogin.Instance!.onClickConfirm();
                break;
            default:
                if (DoDeed(words[0], (int)number))
                {
                    foreach (var part in Witnesses) part.SetInt(Line, (int)number);
                }
                break;
        }
        return JsonSerializer.Serialize(Tell());
    }

    /// <summary>Tells what in another save isn't as on this device; empty when all of it is.</summary>
    public static string Compare(HeadlessGame game, string save)
    {
        var other = APIResultBase.ParseObject(save)!;
        foreach (var part in DataSyncUtils.GetAllDatasCategory())
        {
            var (own, theirs) = (StoredSettings.GetText(part), $"{other[part]}");
            if (theirs.Length == 0) theirs = "{}";
            if (part.StartsWith("upgr_res", StringComparison.Ordinal)) theirs = DataSyncUtils.GetUpgradeNewDataJson(part, theirs) ?? "";
            if (part == "achi") theirs = DataSyncUtils.GetAchievementNewDataJson(part, theirs) ?? "";
            var (mine, its) = (APIResultBase.ParseObject(own) ?? [], APIResultBase.ParseObject(theirs) ?? []);
            foreach (var key in mine.Select(static value => value.Key).Union(its.Select(static value => value.Key)))
            {
                if (its[key] == null && ($"{mine[key]}" is "" or "0" || FirstValues.Contains(key) || part.StartsWith("bonus_pass", StringComparison.Ordinal))) continue;
                if ($"{mine[key]}" != $"{its[key]}") return $"{part} has {key} {mine[key]?.ToJsonString()} here and {its[key]?.ToJsonString()} there";
            }
        }
        return "";
    }

    // Late answers come in any order.
    private static void LetOne()
    {
        var answer = late[chance.Next(late.Count)];
        late.Remove(answer);
        answer();
    }

    private static void LetAll()
    {
        while (late.Count > 0) LetOne();
    }

    // It waits until the player has closed what lies open.
    private static bool WaitForQuestion(HeadlessGame game)
    {
        for (var tap = 0; tap < 30; tap++)
        {
            if (game.RunUntil(static () => ConfirmLogin.Instance != null, 0.7)) return true;
            if (!LessonPlayer.Tap() && PopupHands.FindWayOut() is { } close) Taps.Press(close);
        }
        return false;
    }

    private static WalkState Tell() => new(
        [.. Witnesses.Select(static part => part.GetInt(Line))],
        $"{Wallet.Gems} gems, {World.Coins} coins, {Enumerable.Range(1, 90).Sum(static level => Data.GetLevelStage(1, level))} stars, {Enumerable.Range(0, Things * 4).Sum(Bought)} upgrades, {Data.GetDataAchievement().GetLevelDoneAchiment(AchievementId.Likes)} claims",
        Math.Max(1, World.UnlockState), DataLoginUtils.SyncUserId, APIServerManager.Instance!.IsChooseData, ConfirmLogin.Instance != null, APIServerManager.Instance.isLogin
            && DataLoginUtils.SyncAllDatas == 0 && !DataSyncUtils.IsNeedSync(),
        DataSyncUtils.HasPlayed(), DataLoginUtils.SyncLastTime);

    private static bool DoDeed(string deed, int number)
    {
        var (restaurant, item) = (number % 4 + 1, number / 4 % Things + 1);
        switch (deed)
        {
            case "win":
                Data.SetLevelStage(1, World.UnlockState, 1 + number % 3);
                if (number % 4 == 0 && World.UnlockState < 90) World.UnlockState++;
                GameConstan.AddCoin("walk", "", "", 40, false, true, 1);
                Wallet.Gems += number % 3;
                return true;
            case "spend" when Wallet.Gems >= UpgradePrice && Data.GetItemUpgradeData(restaurant, item) < 3 && Deliveries.TimeLeft(restaurant, item) == null:
                Wallet.CostGem(UpgradePrice);
                Data.SetItemUpgradeData(restaurant, item, Data.GetItemUpgradeData(restaurant, item) + 1);
                return true;
            case "order" when World.Coins >= OrderPrice && Data.GetItemUpgradeData(restaurant, item) < 3 && Deliveries.TimeLeft(restaurant, item) == null:
                GameConstan.AddCoin("walk", "", "", -OrderPrice, false, true, 1);
                Deliveries.Order(restaurant, item, new ItemUpgrade { TimeWait = OrderTime });
                return true;
            case "claim":
                Data.GetDataAchievement().SetLevelDoneAchiment(AchievementId.Likes, Data.GetDataAchievement().GetLevelDoneAchiment(AchievementId.Likes) + 1);
                Wallet.AddGem(3);
                return true;
            // What a device gives once is noted outside of the save.
            case "gift" when !StoredSettings.Has($"{Line}{number / 50}"):
                StoredSettings.SetInt($"{Line}{number / 50}", 1);
                Wallet.AddGem(2);
                return true;
            default:
                return false;
        }
    }

    // What is on its way counts, wherever it arrives.
    private static int Bought(int thing)
    {
        var (restaurant, item) = (thing / Things + 1, thing % Things + 1);
        return Data.GetItemUpgradeData(restaurant, item) - 1 + (Deliveries.TimeLeft(restaurant, item) == null ? 0 : 1);
    }

    private static void Connect()
    {
        Services.Web = new Web();
        Services.SocialNetwork = new HomeNetwork();
        if (GameSetting.NamedServer.Length == 0) GameSetting.NamedServer = address;
        AnyContent.Use();
        APIServerManager.Ensure();
    }

    private sealed class Web : IWeb
    {
        private const string Nowhere = "http://127.0.0.1:9/";

        private readonly HttpWeb web = new(waits: true);

        public WebCall Send(WebRequest request, Action<WebReply>? done = null) =>
            web.Send(isCut ? request with { Address = Nowhere } : request, reply =>
            {
                if (isSlow) late.Add(() => done?.Invoke(chance.Next(6) == 0 ? WebReply.Failure("lost") : reply));
                else done?.Invoke(losesAnswers && chance.Next(3) == 0 ? WebReply.Failure("lost") : reply);
            });
    }
}
