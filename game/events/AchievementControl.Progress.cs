namespace Talmoria;

// What has been reached, on the map and in the list.
public sealed partial class AchievementControl
{
    private const string Noticed = PlayerPrefKey.ShowAchievementNum;
    private const int MostTiers = 5;

    // The achievements that only one restaurant or world can bring, by its number; a restaurant's last one counts its wins.
    private static readonly int[][] OfRestaurants =
    [
        [], [9, 10], [14, 15, 16], [11, 12, 13], [25, 26, 27], [28, 29, 30], [31, 32, 33], [34, 35, 36], [37, 38, 39], [40, 41, 42], [45, 46, 47],
    ];
    private static readonly int[] OfWorlds = [0, 23, 43, 44];

    private static DataAchievement Saved => DataManager.GetInstance().GetDataAchievement();

    /// <summary>Whether something can be claimed.</summary>
    public static bool CanClaim
    {
        get
        {
            foreach (var (id, row) in ConnectDB._tableAchievement)
            {
                if (IsClaimable(id, row)) return true;
            }
            return false;
        }
    }

    /// <summary>The achievement that counts the wins in a restaurant; 0 without one.</summary>
    public static int OfWins(int restaurant) => restaurant > 0 && restaurant < OfRestaurants.Length ? OfRestaurants[restaurant][^1] : 0;

    /// <summary>Whether the player can do something for an achievement. Those of kitchens and worlds that aren't open yet stay out of the list.</summary>
    public static bool IsOpen(int id)
    {
        if (Array.FindIndex(OfRestaurants, own => own.Contains(id)) is > 0 and var restaurant)
        {
            return ResMap.dicRestaurant.GetValueOrDefault(restaurant)?.Status > 0 && KeyLock.IsOpen(restaurant);
        }
        return Array.IndexOf(OfWorlds, id) is not (> 0 and var world) || MapData.map.ContainsKey(world) && !KeyLock.IsClosed(world);
    }

    /// <summary>Looks at everything anew after something was counted or claimed.</summary>
    public static void CheckDataAchie()
    {
        AddScoreAchievement();
        ConnectDB.OnSetdataAchie();
        CheckShowAchieNotice();
    }

    /// <summary>Counts the levels that were won in each world.</summary>
    public static void AddScoreAchievement()
    {
        foreach (var (world, row) in MapData.map)
        {
            if (world >= OfWorlds.Length) continue;
            var open = GameData.OnGetLevel(world);
            var won = Math.Max(0, open == row.maxLevelMap ? open : open - 1);
            if (Saved.GetScoreAchiment(OfWorlds[world]) != won) Saved.SetScoreAchiment(OfWorlds[world], won);
        }
    }

    /// <summary>Finds out whether the player has to be told of a new tier. Of tiers that were claimed already nobody needs to be told.</summary>
    public static void CheckShowAchieNotice()
    {
        Saved.ShowAchieNotice = false;
        foreach (var (id, row) in ConnectDB._tableAchievement)
        {
            var claimed = Saved.GetLevelDoneAchiment(id);
            if (NoticedTier(id) < claimed) StoredSettings.SetInt($"{Noticed}{id}", claimed);
            if (IsClaimable(id, row) && NoticedTier(id) <= claimed) Saved.ShowAchieNotice = true;
        }
    }

    /// <summary>Congratulates the player when a new tier was reached.</summary>
    [MapPopup(MapMoment.Notice, 10)]
    public static bool CheckOpenAchiNotice()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_ACHI) return false;
        CheckDataAchie();
        return Congratulate();
    }

    /// <summary>Congratulates where something was just reached, also before the list has its button on the map.</summary>
    public static void CheckShowAchievement()
    {
        CheckDataAchie();
        Congratulate();
    }

    // The opening of a restaurant has the map for itself.
    private static bool Congratulate()
    {
        if (KeyLock.IsClosed(GameSetting.IDWorldMap) || KeyLock.OpensRestaurant) return false;
        if (UIMapHandle.Instance == null || achievementNotice.Showing || !Saved.ShowAchieNotice) return false;
        UIController.Instance?.InitNotiAchievement();
        return true;
    }

    /// <summary>Takes all new tiers as told, and names the last of them with its achievement; number 0 when there is none.</summary>
    public static (int Id, string Name) TakeNews()
    {
        var news = (0, "");
        foreach (var (id, row) in ConnectDB._tableAchievement)
        {
            var targets = row.Targets;
            for (var tier = NoticedTier(id); tier < row.NumAchivement && Saved.GetScoreAchiment(id) >= targets[tier]; tier++)
            {
                news = (id, NameOf(id, tier));
                StoredSettings.SetInt($"{Noticed}{id}", tier + 1);
            }
        }
        Saved.ShowAchieNotice = false;
        return news;
    }

    /// <summary>An achievement's name with the numeral of a tier.</summary>
    public static string NameOf(int id, int tier) => Fill($"Achievement/AchieName{TermOf(id)}", Numerals[Math.Clamp(tier, 0, MostTiers - 1)]);

    private static bool IsClaimable(int id, TableAchievement row) =>
        Saved.GetLevelDoneAchiment(id) is var claimed && claimed < row.NumAchivement && Saved.GetScoreAchiment(id) >= row.Targets[claimed];

    private static int NoticedTier(int id) => StoredSettings.GetInt($"{Noticed}{id}");
}
