using System.Text.Json;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A machine on which several people play in turn, in a game of its own. It is told by words what they do, and tells what they see.</summary>
public static class SharedMachine
{
    private const string Witness = "walk of who plays";
    private const double LongestWay = 90;
    private const double TimeBetweenTaps = 0.7;

    private static DataManager Data => DataManager.GetInstance();

    public static string Obey(HeadlessGame game, string order)
    {
        var words = order.Split(' ');
        var rest = order[words[0].Length..].Trim();
        switch (words[0])
        {
            case "title":
                // Nobody waits for the gift, which is had once on a device.
                StoredSettings.SetText(UIPopupLoginFB.Gift, "ok");
                game.Load(0);
                break;
            case "begin-game":
                BeginGame(game, rest);
                break;
            case "note":
                Note(int.Parse(rest));
                break;
            case "found":
                (string, object)[] fields = [("team_name", $"Team {rest}"), ("team_avatar_id", 1010100), ("team_avatar_url", ""), ("team_type", 0), ("team_description", ""), ("require_star", 0)];
                APIServerManager.Instance!.SendPostAPI("team_create", fields, static _ => SocialDataManager.Instance!.LoadTeamDatas());
                game.Run(0.5);
                break;
            case "settings":
                UIController.Instance!.InitSetting();
                game.Run(0.5);
                break;
            case "invitation":
                UIController.Instance!.InitPopupFaceBook();
                game.Run(0.5);
                break;
            case "tap":
                // The window may have closed meanwhile.
                if (Ways().FirstOrDefault(way => way.Name == rest).Button is { } tapped) Taps.Press(tapped);
                game.Step(20);
                break;
            case "enter":
                GameLoop.Find<OtherDevice>()!.GameObject.GetInChildren<InputField>()!.Text = rest;
                GameLoop.Find<OtherDevice>()!.SignIn();
                break;
            case "escape":
                game.Strike(Key.Escape);
                break;
            case "frames":
                game.Step(int.Parse(rest));
                break;
            case "home":
                if (!GoHome(game)) return $"{Where()}: {string.Join(", ", GameLoop.All<PopupBase>().Where(static popup => popup.GameObject.ActiveInHierarchy).Select(static popup => popup.GetType().Name))}";
                break;
            default:
                if (WalkingDevice.Obey(game, order) is var answer && words[0] == "code") return answer;
                break;
        }
        var walk = JsonSerializer.Deserialize<WalkState>(WalkingDevice.Obey(game, "look"))!;
        return JsonSerializer.Serialize(new MachineState(
            walk, DataLoginUtils.SyncLoginType == 1 ? Data.m_DataSocial.fbId : "", DataLoginUtils.SyncFullName, StoredSettings.GetInt(Witness), Data.m_DataCurrency.TimeLoginGame, Sources(), SocialDataManager.GetMyTeamData?.name ?? Data.m_DataSocial.teamName, Today(), Where(),
            GameLoop.Find<AccountChange>()?.GetHashCode() ?? 0, [.. Ways().Select(static way => way.Name)],
            [.. Services.SocialNetwork.Known.Select(static player => player.Name)], GameLoop.Find<OtherDevice>() is { } code && code.GameObject.GetInChildren<InputField>() is { GameObject.ActiveInHierarchy: true }));
    }

    private static string Where() => LoadingNew.Instance != null ? "on the way" : AccountChange.IsUnderWay ? "held" : GameLoop.Find<MapCourse>() != null ? "map" : GameManage.Instance != null ? "level" : "title";

    // The first level is won, and the player has a name from now on.
    private static void BeginGame(HeadlessGame game, string number)
    {
        LessonPlayer.KnowAll();
        Data.SetLevelStage(1, 1, 1);
        Data.GetDataWorld(1).UnlockState = 2;
        WalkingDevice.Obey(game, $"win {number}");
        Note(int.Parse(number));
        StoredSettings.Save();
        if (APIServerManager.Instance!.isLogin) GameSetting.SendProfile(new ChangeProfileParam { fullname = $"Cook{number}", avatar_id = 1, avatar_frame = 0 });
        else DataLoginUtils.SyncFullName = $"Cook{number}";
        game.Load("SceneMap1");
    }

    // What lies outside of the save.
    private static void Note(int number)
    {
        StoredSettings.SetInt(Witness, number);
        StoredSettings.SetInt("GEM_COLLECT01", number % 11);
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN, 1 + number % 3);
        StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, 1 + number % 7);
        StoredSettings.SetInt(PlayerPrefKey.SCORE_TASK + 3, number);
        FoodFestController.ScoreEventFoodFest = number % 3;
        if (GameConstan.GetHeart() > 3) GameConstan.AddHeart(-1, false);
    }

    private static string Today() =>
        $"{StoredSettings.GetInt("GEM_COLLECT01")} in the piggy bank, {StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN)} spins, day {StoredSettings.GetInt(PlayerPrefKey.DAILY_BONUS, 1)}, task {StoredSettings.GetInt(PlayerPrefKey.SCORE_TASK + 3)}, fest {FoodFestController.ScoreEventFoodFest}";

    // Where all that came from what the player has had since the game was opened.
    private static string[] Sources() =>
        [.. ((RecordedAnalytics)Services.Analytics).Events.Select(static note => note.Parameters is [("change_type", string source), ..] ? source : "").Where(static source => source.Length > 0 && source != "walk")];

    // What can be tapped in the windows that lead from one player to another.
    private static IEnumerable<(string Name, Button Button)> Ways()
    {
        Component?[] windows =
        [
            GameLoop.Find<PolycyControl>(), GameLoop.Find<WhoPlays>(), GameLoop.Find<UIPopupLoginFB>(), GameLoop.Find<OtherDevice>(), GameLoop.Find<WarningLogout>(), GameLoop.Find<SettingControler>(),
            GameLoop.Find<UINoInternetHandle>(), GameLoop.Find<ConfirmLogin>(),
        ];
        foreach (var window in windows.OfType<Component>().Where(static window => window.GameObject.ActiveInHierarchy))
        {
            var buttons = window.GameObject.GetAll<Button>().Where(static button => button.GameObject.ActiveInHierarchy && Taps.CanPress(button.GameObject));
            if (window is SettingControler settings)
            {
                buttons = buttons.Where(button => button.Name == Kit.CloseName || new[] { settings.btnConnectFB, settings.BtnSignOutFB, settings.btnOtherDevice }.Contains(button.GameObject));
            }
            foreach (var (place, button) in buttons.Index()) yield return ($"{window.GetType().Name} {place} {button.GameObject.GetInChildren<Label>()?.Text}".Trim(), button);
        }
    }

    // Leaves every window and answers every question, until the map is free or a new game has begun.
    private static bool GoHome(HeadlessGame game)
    {
        for (var end = Clock.UnscaledTime + LongestWay; Clock.UnscaledTime < end; game.Run(TimeBetweenTaps))
        {
            if (AccountChange.IsUnderWay || LoadingNew.Instance != null) continue;
            if (GameManage.Instance != null) return true;
            if (GameLoop.Find<MapCourse>() == null)
            {
                if (Ways().Select(static way => way.Button).OrderBy(static button => button.Name is Kit.CloseName or "Accept").LastOrDefault() is { } way) Taps.Press(way);
            }
            else if (ConfirmLogin.Instance is { } question) question.onClickConfirm();
            // A lesson that points at nothing waits for a window to be closed.
            else if (TutorialManage.Instance?.Pointed == null && PopupHands.FindWayOut() is { } close) Taps.Press(close);
            else if (LessonPlayer.Tap()) { }
            else if (GameLoop.Find<MapCourse>() is { State: MapState.AtRest }) return true;
        }
        return false;
    }
}
