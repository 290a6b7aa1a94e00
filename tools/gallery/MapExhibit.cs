/*
 * Shows the map as a player with a given progress would see it. Prepare works out one level, the
 * open one, from the state and writes a save that fits it: stars, keys, the next gate, restaurants
 * and lessons. Show adds delayed or repeated actions for the states in which something has to
 * happen on the map. Both read the same state texts and prefixes, so a new state may need a branch
 * in each.
 */
using System.Globalization;

namespace Talmoria.Gallery;

/// <summary>The map of a world for a player who has come this far.</summary>
internal sealed class MapExhibit(string name, int world) : SceneExhibit(name)
{
    private const string Complete = "complete";
    private const string Opening = "new levels";
    private const string NewHouse = "new restaurant";
    private const string Gem = "gem for the piggy bank";
    private const string Won = "key and card";
    private const string ThirdStar = "third star";
    private const string LastKey = "last key";
    private const string Unfolded = "all buttons";
    private const string Lesson = "lesson ";
    private const float TimeToRead = 4;

    /// <summary>The lesson about it comes before it opens.</summary>
    private const int FirstBox = 3;

    private const int GateOfReplay = 11;
    /// <summary>
    /// Prepare opens the map up to this level, and SendGems and OpenLevels count from it, so the
    /// three rely on one value.
    /// </summary>
    private const int FirstGate = 21;
    private const int BeforeGate = 18;

    public override IReadOnlyList<string> States =>
    [
        "1", "3", "9", "12", "21", "28", "31", "41", "52", "66", "81", "90",
        .. world == 2 ? new[] { "105", "115", "130" } : [],
        Complete, Unfolded, Opening, NewHouse, Gem, Won, ThirdStar, LastKey,
        .. world == 1 ? LevelsWithLesson.Select(static level => Lesson + level) : [],
    ];

    /// <summary>Those of the first world with a lesson on the map or in the level's window.</summary>
    public static IEnumerable<int> LevelsWithLesson => [2, 3, 4, 5, 6, 7, 10, 12, 13, 17, 18, 19, 20, 23];

    /// <summary>The state in which the lesson of a level begins; each of its steps goes on after a while.</summary>
    public static string LessonOf(int level) => Lesson + level;

    /// <summary>The map at any level, and "all buttons 20" for that with all its buttons.</summary>
    public override bool Has(string state) => base.Has(state) || int.TryParse(state.Replace(Unfolded, "", StringComparison.Ordinal), CultureInfo.InvariantCulture, out var level) && level > 0;

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        // The next level's window would cover the map.
        ManageLevel.Instance!.isAutoShowLevel = IsLesson(state);
        if (state == Opening) stage.Add<PlaySmoke>().Delay(OpenLevels, 1);
        // The same restaurant that Prepare takes for this state: 2 in world 1, 6 in world 2.
        if (state == NewHouse) stage.Add<PlaySmoke>().Delay(() => EventDispatcher.Instance.Dispatch(EventName.AnimRes, world * 4 - 2), 2);
        if (state == Gem) stage.Add<PlaySmoke>().Delay(SendGems, 1);
        if (IsLesson(state)) stage.Add<PlaySmoke>().Repeat(FollowLesson, TimeToRead, TimeToRead);
        if (state?.StartsWith(Unfolded, StringComparison.Ordinal) == true) stage.Add<PlaySmoke>().Delay(Unfold, 4);
    }

    public override void Prepare(string? state)
    {
        Services.Ads = new HouseAds();
        ConnectDB.LoadDataGame();
        GameSetting.LoadJsonTutorials();
        GameSetting.GoTo(world);
        var last = MapData.map[world].maxLevelMap;
        // "lesson 12" and "all buttons 20" become 12 and 20 once the prefix is gone; the parsing
        // accepts the space left over. A named state takes its fixed level, and the rest, plain
        // "all buttons" among them, get the world's last.
        var open = int.TryParse(state?.Replace(Lesson, "", StringComparison.Ordinal).Replace(Unfolded, "", StringComparison.Ordinal), CultureInfo.InvariantCulture, out var level) ? level
            : state == LastKey ? GateOfReplay
            : state == NewHouse ? ResMap.dicRestaurant[world * 4 - 2].LevelStart
            : state is Won or ThirdStar ? BeforeGate
            : state is Opening or Gem ? FirstGate
            : last;
        GameSetting.isShowKey = GameSetting.isShowCard = GameSetting.isEffectKeyCard = state == Won;
        GameSetting.Num_Levels = open - 1;
        GameSetting.isEffect3star = state == ThirdStar;
        var data = DataManager.GetInstance();
        // Levels below open count as played. With open at 12, levels 1 to 3 get three stars and 4
        // to 11 follow 1 + i % 3, so 4 gets 2, 5 gets 3 and 6 gets 1. Only "complete" includes the
        // open level itself.
        for (var i = 1; i < open + (state == Complete ? 1 : 0); i++) data.SetLevelStage(world, i, state == Complete || i < open - 8 ? 3 : state == LastKey ? 1 : 1 + i % 3);
        if (state == ThirdStar) data.SetLevelStage(world, GameSetting.Num_Levels, GameConstan.MostStars);
        if (world == 2) data.GetDataWorld(1).UnlockState = MapData.map[1].maxLevelMap;
        var save = data.GetDataWorld(world);
        (save.UnlockState, save.TotalKeys) = (open, Enumerable.Range(1, open - 1).Count(i => state != LastKey || GameSetting.CheckKeyDone(world, i)));
        // The first gate not yet passed: at level 12 it is 21. A gate at the open level is still
        // closed, but a lesson counts it as passed unless it is level 3, so lesson 7 gives 11.
        // Beyond the last gate the world's last level is used.
        save.KeyUnlock = Gates().FirstOrDefault(gate => gate > open || gate == open && (gate == FirstBox || !IsLesson(state)), last);
        foreach (var restaurant in ResMap.dicRestaurant.Values.Where(static restaurant => restaurant.id > 1))
        {
            // Restaurants 2 to 4 open by level in world 1 and without condition in world 2; higher
            // ones open only in world 2, by level. The strict comparison leaves the new restaurant
            // closed in its own state, where its LevelStart equals open.
            if (restaurant.id <= 4 && (world > 1 || restaurant.LevelStart < open) || restaurant.id > 4 && world > 1 && restaurant.LevelStart < open)
            {
                data.GetDataRes(restaurant.id).UnlockRes = "ok";
            }
        }
        foreach (var restaurant in ResMap.dicRestaurant.Keys) data.GetDataRes(restaurant).RewardFullStar = "ok";
        foreach (var done in MoreTutorialBase.All.Select(static lesson => lesson.Key).Append("Tutorial11").Append(PlayerPrefKey.TUTORIAL_REPLAY)) data.SetTutorial(done, 1);
        // Nothing that is new lies over the map.
        foreach (var ofWorld in (int[])[23, 43]) StoredSettings.SetInt(PlayerPrefKey.ShowAchievementNum + ofWorld, 5);
        foreach (var offer in (string[])["isShowSP", "isShowDaily"]) StoredSettings.SetInt(offer, 1);
        // Has to follow the loop that marks the lessons as learned, since LearnUntil clears them
        // and learns again only what was due earlier.
        if (IsLesson(state)) LearnUntil(open);
        // The day's bonus would lie over the map.
        data.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
    }

    private static bool IsLesson(string? state) => state?.StartsWith(Lesson, StringComparison.Ordinal) == true;

    // What was due before has been learned.
    private static void LearnUntil(int open)
    {
        var save = DataManager.GetInstance().GetDataWorld(1);
        var gate = save.KeyUnlock;
        foreach (var lesson in MoreTutorialBase.All) GameSetting.SetTutorial(lesson.Key, 0);
        save.KeyUnlock = MapData.map[1].maxLevelMap;
        // The saved level itself is the counter, so IsDue is asked at each earlier level in turn,
        // and the loop leaves the save at open again. The gate stands at the last level meanwhile
        // and is put back afterwards.
        for (save.UnlockState = 1; save.UnlockState < open; save.UnlockState++)
        {
            foreach (var lesson in MoreTutorialBase.All.Where(static lesson => lesson.Moment is LessonMoment.Map or LessonMoment.LevelScreen && lesson.IsDue())) lesson.Learn();
        }
        (save.KeyUnlock, save.Coins, UIMapHandle.isPlayGame) = (gate, 1000, true);
        GameConstan.SetHeart(5);
    }

    private static void FollowLesson()
    {
        // Presses only while a lesson points at something; otherwise this round does nothing and
        // the next one tries again.
        if (TutorialManage.Instance is { isTutorial: true, Pointed: not null } overlay) overlay.GameObject.Find("Catcher")!.Get<PressArea>()!.Click!();
    }

    private static void Unfold()
    {
        foreach (var arrow in ButtonMap.Instance!.GameObject.GetAll<Button>().Where(static button => button.Name == "arrow_down").ToArray()) arrow.Click!();
    }

    private static void SendGems()
    {
        // The effects listen from the moment on in which somebody asks for them.
        EffectController.Instance.RunEffectPiggy = true;
        // This is 20, the level before the open one, and equals the Num_Levels that Prepare sets
        // for this state.
        EventDispatcher.Instance.Dispatch(EventName.RunEffectGemPiggyBank, FirstGate - 1);
    }

    private static void OpenLevels()
    {
        KeyLock.OpenLandmark();
        UIMapHandle.Instance!.EffectNewLanding(KeyLock.Level, KeyLock.Level - FirstGate);
    }

    /// <summary>
    /// Has to stay in ascending order, because Prepare takes the first match.
    /// </summary>
    private static int[] Gates() => [3, 7, 11, 21, 31, 41, 51, 61, 71, 81, 91, 101, 111, 121];
}
