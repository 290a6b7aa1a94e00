namespace Talmoria.Levels;

/// <summary>One player's way through the first world: plays the level to which the map leads, buys what the game recommends, and takes the help that costs nothing.</summary>
public sealed class Life : IDisposable
{
    private const int World = 1;
    private const int Machine = 1;
    private const double SecondsOnMap = 25;
    private const double LongestLevel = 600;

    /// <summary>Until here nothing can be bought, and coins gather.</summary>
    private const int FirstLevelWithUpgrades = 5;

    private readonly HeadlessGame game;
    private readonly Skill skill;
    private readonly bool savesForMachines;
    private readonly DateTime began;
    private int losses;
    private LevelOffer? answered;

    public Life(Skill skill, int seed)
    {
        game = new HeadlessGame(seed);
        this.skill = skill;
        savesForMachines = int.IsEvenInteger(seed);
        began = game.Time.UtcNow;
        AnyContent.Use();
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(World);
        KeyLock.Enter(World);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Plays until a level is open, or for some hours.</summary>
    public IEnumerable<LivedTry> Reach(int level, double hours)
    {
        while (GameData.OnGetLevel(World) < level && (game.Time.UtcNow - began).TotalHours < hours)
        {
            game.Time.Advance(SecondsOnMap);
            OpenGates();
            GameSetting.SetlevelKey();
            yield return Play(GameSetting.LevelFindKey);
        }
    }

    private static void OpenGates()
    {
        while (KeyLock.Present != KeyLock.Kind.None && GameData.OnGetLevel(World) >= KeyLock.Level && KeyLock.HasKeys)
        {
            var (kind, box) = (KeyLock.Present, KeyLock.BoxAt(KeyLock.Level));
            if (kind == KeyLock.Kind.GiftBox) KeyLock.OpenBox(box!);
            else if (kind == KeyLock.Kind.Landmark) KeyLock.OpenLandmark();
            else
            {
                KeyLock.OpenRestaurant(KeyLock.RestaurantAt(KeyLock.Level)!);
                if (box != null) KeyLock.Give(box, new RewardGrant("", "", ""));
            }
        }
    }

    private LivedTry Play(int level)
    {
        var restaurant = MapData.RestaurantAt(World, level);
        var coins = GameConstan.GetCoin();
        if (GameData.OnGetLevel(World) >= FirstLevelWithUpgrades) Improve(restaurant);
        LevelStart.Choose(level);
        Kitchen.KnowLessons();
        game.Load(6);
        var (bot, moods, start, toGo, wasHelped) = (new LevelBot(skill), new Moods(), Clock.Time, -1, false);
        var isOver = game.RunUntil(() =>
        {
            bot.Step();
            moods.Look();
            if (GameManage.Score < GameSetting.GOAL) toGo = -1;
            else if (toGo < 0 && GameManage.Instance is { } kitchen) toGo = kitchen.totalCusLevel;
            var offer = GameLoop.Find<LevelOffer>();
            if (offer != null && offer != answered) wasHelped |= Answer(offer);
            answered = offer;
            return GameWin.Instance != null || GameLoop.Find<LevelFailed>() != null;
        }, LongestLevel);
        if (!isOver) throw new TimeoutException($"level {level} doesn't end");
        losses = GameSetting.isGamewin ? 0 : losses + 1;
        return new LivedTry(
            level, GameSetting.Tier_Level + 1, GameSetting.isGamewin, GameManage.Score / (double)GameSetting.GOAL, coins, Clock.Time - start,
            (game.Time.UtcNow - began).TotalMinutes, moods, toGo, wasHelped);
    }

    // Takes the help that lies ready, and watches a video for it when the level was lost before.
    private bool Answer(LevelOffer offer)
    {
        if (offer.btnOK.GameObject.ActiveSelf)
        {
            offer.OnClickUseBoostItem();
            return true;
        }
        if (losses > 0 && offer.btnWatch.GameObject.ActiveSelf)
        {
            offer.WatchAds();
            return true;
        }
        offer.GameObject.SetActive(false);
        offer.Lose();
        return false;
    }

    // What is on its way doesn't keep anybody from buying what comes next. Half of the players buy whatever they can pay; the others save for the kitchen until they lose.
    private void Improve(int restaurant)
    {
        while (Deliveries.TakeArrived() != null) { }
        while (FindWanted() is { Next: { } next } thing)
        {
            GameConstan.AddCoin("", "", "", -next.PriceCoin, false);
            if (next.TimeWait == 0) ManageUpgrade.UpgradeRes(thing.Item, restaurant);
            else Deliveries.Order(restaurant, thing.Item, next);
        }

        (int Item, ItemUpgrade Next) FindWanted() => ItemUpgradeHandlde.AffordableIn(restaurant)
            .Where(thing => !savesForMachines || losses > 0 || thing.Next.Type == Machine)
            .OrderBy(static thing => thing.Next.Recomment)
            .FirstOrDefault();
    }
}
