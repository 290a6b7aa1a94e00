/*
 * Sets up a level and puts helpers on its stage that play it. The state decides both: Prepare
 * writes the level and the rules for guests into the static GameSetting, and Show adds the
 * matching components. States are plain texts, and those of the kitchens carry the restaurant's
 * number after a prefix, which Restaurant reads back.
 */
using System.Globalization;

namespace Talmoria.Gallery;

/// <summary>A level of the donut shop with guests in every mood, and one of each other kitchen.</summary>
internal sealed class LevelExhibit(string name) : SceneExhibit(name)
{
    private const string Start = "start";
    private const string Moods = "moods";
    private const string Likes = "likes";
    private const string NewDish = "new dish";

    private const string Kitchen = "kitchen ";
    private const string Full = "full ";

    /// <summary>
    /// Range takes a start and a count, so the plain kitchens go from 2 to 8 and the full ones from
    /// 1 to 8.
    /// </summary>
    public override IReadOnlyList<string> States =>
    [
        Start, Moods, Likes, NewDish,
        .. Enumerable.Range(2, 7).Select(static restaurant => $"{Kitchen}{restaurant}"),
        .. Enumerable.Range(1, 8).Select(static restaurant => $"{Full}{restaurant}"),
    ];

    public override void Prepare(string? state)
    {
        ConnectDB.LoadDataGame();
        foreach (var lesson in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(lesson, 1);
        if (Restaurant(state, Kitchen) || Restaurant(state, Full))
        {
            // Both prefixes get here with their level already chosen; the first letter tells them
            // apart, so "kitchen 3" ends here and "full 3" goes on.
            if (state![0] != Full[0]) return;
            (GameSetting.TimeCreateCustomer, GameSetting.Type_Level, GameSetting.Time_Combo) = (1, 1, 9);
            (GameSetting.isNofire, GameSetting.isDoubleCoin, GameSetting.useBoost26) = (true, true, true);
            JoinTournament();
            return;
        }
        LevelStart.Choose(state == NewDish ? 6 : 10);
        if (state is Start or NewDish) return;
        (GameSetting.TimeCreateCustomer, GameSetting.CUS_NUM, GameSetting.TIME_CUS) = (1, 12, 60);
        if (state == Likes) GameSetting.Type_Level = 3;
        else JoinTournament();
        // One entry for each of the four guests allowed below. GuestMoods waits until exactly four
        // have ordered, so fewer would keep it waiting.
        GameSetting._infoCusLevel = new()
        {
            [0] = new() { IDFood1 = 6, IDFood2 = 1 },
            [1] = new() { IDFood1 = 2, IDFood2 = 5, IDFood3 = 1 },
            [2] = new() { IDFood1 = 4 },
            [3] = new() { IDFood1 = 3, IDFood2 = 6 },
        };
        GameSetting.Max_Cus = 4;
    }

    private static bool Restaurant(string? state, string kind)
    {
        if (state?.StartsWith(kind, StringComparison.Ordinal) != true) return false;
        var restaurant = ResMap.dicRestaurant[int.Parse(state[kind.Length..], CultureInfo.InvariantCulture)];
        // "kitchen 5" gives restaurant 5, which is above 4, so the second argument is 2.
        LevelStart.Choose(restaurant.LastLevel, restaurant.id > 4 ? 2 : 1);
        return true;
    }

    private static void JoinTournament()
    {
        // The event runs from a day before this time to a day after it, so the present lies
        // inside.
        var now = TimeUtils.GetStableServerTime();
        (GameSetting.EventInfo.id, GameSetting.EventInfo.status) = (1, 1);
        (GameSetting.EventInfo.time_from, GameSetting.EventInfo.time_to) = (GameSetting.ConvertTimeToString(now.AddDays(-1)), GameSetting.ConvertTimeToString(now.AddDays(1)));
        DataManager.GetInstance().m_DataCurrency.OpenPopupEvent = 1;
        GameData.OnSetLevelUnlock(1, GameSetting.LevelOpenEvent);
    }

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        var isFull = state?.StartsWith(Full, StringComparison.Ordinal) == true;
        if (isFull) stage.Add<FullCounter>();
        // Whatever is neither a kitchen nor one of the two quiet states, null included, gets the
        // moods, in step with the guests set up in Prepare.
        if (isFull || state?.StartsWith(Kitchen, StringComparison.Ordinal) == true) stage.Add<StationsAtWork>();
        else if (state is not (Start or NewDish)) stage.Add<GuestMoods>();
    }
}
