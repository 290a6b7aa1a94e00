using Talmoria.Engine;

namespace Talmoria.Tests;

// How far the player has come, and where the bursts begin.
internal sealed partial class RandomVisit
{
    private const int LevelOfEvents = 18;

    private static readonly string[] Events =
    [
        "tournament", "food_fest", "season_pass", "bonus_pass", "tasks", "daily_bonus", "achievements", "spin_wheel", "piggy_bank", "exchange", "daily_offer", "spin_pack",
    ];

    private static readonly string[] Meetings = ["friends", "friends", "friends", "mail", "login", "settings"];

    private int area;

    private void Begin()
    {
        switch (beginning)
        {
            case Beginning.Map:
                ComeFar();
                LoadMap();
                break;
            case Beginning.Level:
                ComeFar();
                BeginLevel();
                break;
            case Beginning.Garden:
                ComeFar(GameSetting.LEVEL_UNLOCK_DECORATE);
                Decorate();
                break;
            case Beginning.Title when chance.Next(3) == 0:
                diary.Add("a new player");
                if (chance.Next(2) == 0) StoredSettings.SetInt(PolycyControl.Accepted, 1);
                break;
            case Beginning.Title:
                ComeFar();
                break;
            case Beginning.Hub:
                ComeFar(GameSetting.LEVEL_UNLOCK_SOCIAL);
                MeetOthers();
                break;
            case Beginning.Event:
                ComeFar(LevelOfEvents);
                LoadMap();
                TakePart();
                break;
        }
    }

    private void Come()
    {
        switch (beginning)
        {
            case Beginning.Level:
                Until(static () => false, chance.NextDouble() * 12);
                break;
            case Beginning.Garden when DecorateController.Instance == null:
                game.Load(DecorateScene.Of(area));
                break;
            case Beginning.Title:
                Restart();
                break;
            case Beginning.Hub:
                OpenOneOf(Meetings);
                break;
            case Beginning.Event:
                OpenOneOf(Events);
                break;
        }
    }

    // A player of any level, mostly of one that brings something to learn, who has won a round, lost it or just come.
    private void ComeFar(int least = 2)
    {
        ConnectDB.LoadDataGame();
        var (world, round) = (chance.Next(4) == 0 ? 2 : 1, chance.Next(4));
        var hasWon = round > 1;
        var level = world == 1 && chance.Next(3) > 0 ? MapWalkTests.LevelsWithLesson[chance.Next(MapWalkTests.LevelsWithLesson.Length)] : chance.Next(2, MapData.map[world].maxLevelMap);
        if (world == 1 && level < least) level = chance.Next(least, MapData.map[world].maxLevelMap);
        Progress.Reach(world, hasWon ? level - 1 : level);
        // Nobody has met all lessons that can wait.
        foreach (var lesson in MoreTutorialBase.All.Where(lesson => lesson.CanWait && chance.Next(2) == 0)) GameSetting.SetTutorial(lesson.Key, 0);
        // Some have heard long ago of the levels that were won.
        foreach (var ofWorld in (int[])[23, 43]) StoredSettings.SetInt(PlayerPrefKey.ShowAchievementNum + ofWorld, chance.Next(2) == 0 ? 0 : 5);
        GameConstan.SetHeart(chance.Next(10) == 0 ? 0 : 5);
        GameConstan.AddCoin("", "", "", chance.Next(3000), false);
        if (hasWon) MapWalkTests.Win(level - 1);
        UIMapHandle.isPlayGame = round > 0;
        diary.Add($"world {world}, level {level}, {round switch { 0 => "new", 1 => "lost", _ => "won" }}");
    }

    private void LoadMap() => game.Load($"SceneMap{GameSetting.IDWorldMap}");

    // A short one, which ends within the visit.
    private void BeginLevel()
    {
        GameConstan.SetHeart(5);
        LevelStart.Choose(GameData.OnGetLevel(GameSetting.IDWorldMap), GameSetting.IDWorldMap);
        GameSetting.CUS_NUM = GameSetting.HasClock ? 25 : chance.Next(2, 6);
        GameSetting.GOAL = chance.Next(1, GameSetting.Type_Level is LevelGoal.Coins or LevelGoal.Combos ? 80 : 6);
        game.Load(GameConstan.id_MainScene);
    }

    // Of what can be built nothing stands, a part, all but the last thing or everything.
    private void Decorate()
    {
        area = GameSetting.IDWorldMap == 1 ? 1 : chance.Next(1, 3);
        game.Load(DecorateScene.Of(area));
        var missions = MissionController.processMissions.OrderBy(static mission => mission.Phase).ThenBy(static mission => mission.ID).ToList();
        var built = chance.Next(4) switch { 0 => 0, 1 => missions.Count, 2 => missions.Count - 1, _ => chance.Next(missions.Count) };
        foreach (var mission in missions.Take(built))
        {
            mission.Builted = true;
            DecorateController.Instance!.Save(mission.ID, chance.Next(1, 4));
            DecorateController.Instance.PlusProcessMSB();
        }
        var wallet = DataManager.GetInstance().m_DataCurrency;
        (wallet.TotalCard, wallet.Gems) = (chance.Next(12), chance.Next(20));
        diary[^1] += $", area {area} with {built} of {missions.Count} things and {wallet.TotalCard} cards";
        game.Load(DecorateScene.Of(area));
    }

    // Some are signed in, some belong to a team or wait for the answer of one.
    private void MeetOthers()
    {
        DataManager.GetInstance().m_DataCurrency.Gems = 50;
        LoadMap();
        if (!game.WaitFor(static () => GameSocketManager.Instance!.IsOpen)) Assert.Fail("the server doesn't answer");
        if (chance.Next(2) == 0)
        {
            diary[^1] += ", signed in";
            APIServerManager.Instance!.LoginByFacebook();
            game.Run(1);
        }
        house!.Write("UPDATE team SET require_star = 0");
        switch (chance.Next(4))
        {
            case 0:
                diary[^1] += ", founded a team";
                Ask("team_create", ("team_name", "Spoons"), ("team_avatar_id", 1010102), ("team_type", chance.Next(2)));
                break;
            case 1:
                diary[^1] += ", belongs to a team";
                Ask("team_join", ("team_id", house.Read("SELECT id FROM team WHERE type = 0")));
                break;
            case 2:
                diary[^1] += ", waits for a team";
                Ask("team_join", ("team_id", house.Read("SELECT id FROM team WHERE type = 1")));
                break;
        }

        void Ask(string protocol, params (string, object)[] fields)
        {
            APIServerManager.Instance!.SendPostAPI(protocol, fields, static _ => SocialDataManager.Instance?.LoadTeamDatas());
            game.Run(1);
        }
    }

    // Something of each event is reached, so that there is something to take.
    private void TakePart()
    {
        game.Run(1);
        var (data, level) = (DataManager.GetInstance(), GameData.OnGetLevel(GameSetting.IDWorldMap) - 1);
        for (var wins = chance.Next(12); wins > 0; wins--) MapWalkTests.Win(level);
        PointSeasonPass.PlusPoint(chance.Next(200));
        data.GetCurrentBonusPass().BONUSPASS_POINT += chance.Next(100);
        foreach (var task in ConnectDB._tableDailyTask.Values.SelectMany(static group => group)) GameSetting.AddScoreDailyTask(task.IdTask, chance.Next(60));
        if (GameSetting.EventInfo.id == 0 || chance.Next(3) == 0) return;
        data.m_DataCurrency.OpenPopupEvent = data.m_DataCurrency.idEventFTPlay = GameSetting.EventInfo.id;
        house!.Write($"INSERT INTO score (event, player, score) VALUES ({GameSetting.EventInfo.id}, {DataLoginUtils.SyncUserId}, {chance.Next(5000)})");
    }

    private void OpenOneOf(string[] buttons)
    {
        if (!IsMapFree)
        {
            LoadMap();
            if (!Until(static () => IsMapFree, LongestWay)) Assert.Fail("the map isn't reached");
        }
        var there = buttons.Where(static name => ButtonMap.Instance!.Find(name) != null).ToArray();
        if (there.Length == 0 || ButtonMap.Instance!.BringForward(there[chance.Next(there.Length)]) is not { } button) return;
        diary.Add($"opens {button.Name}");
        if (Taps.CanPress(button)) Taps.Press(button);
    }
}
