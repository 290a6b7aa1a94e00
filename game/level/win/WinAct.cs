namespace Talmoria;

/// <summary>
/// One way to celebrate a won level: what falls from above, how large the cook is and how high she stands, where the guests are, and what else happens.
/// It follows from what has happened; of the ways that fit, the one comes that wasn't seen for longest.
/// </summary>
public sealed record WinAct(string Rain, float CookSize, float CookHeight, Vector2[] Guests, Action<WinParty>? Trick = null)
{
    private const float PaceOfUsual = 0.6f;
    private const float NarrowMargin = 1.05f;

    private static readonly Vector2[] Beside = [new(-232, -420), new(-606, -430), new(592, -420)];
    private static readonly Vector2[] Row = [new(-590, -440), new(-468, -452), new(-340, -452), new(-216, -440), new(592, -430)];

    /// <summary>Just confetti, and the cook in all her size.</summary>
    public static readonly WinAct Plain = new("confetti_rain", 1, 0, Beside);

    private static readonly WinAct[] Usual =
    [
        Plain,
        new("confetti_rain", 0.82f, -20, Beside, static party => party.Juggle()),
        new("petal_rain", 0.84f, 100, Row, static party => party.TakePhoto()),
        new("star_rain", 0.84f, 116, Row, static party => party.JumpInTurn()),
    ];

    private static readonly WinAct Loved = new("heart_rain", 0.82f, -10, Beside, static party => party.ShowHearts());
    private static readonly WinAct JustInTime = new("confetti_rain", 0.82f, -10, Beside, static party => party.RingClock());
    private static readonly WinAct Crowned = new("star_rain", 0.92f, -20, Beside, static party => party.Crown()) { IsGreat = true };
    private static readonly WinAct Feast = new("star_rain", 0.74f, 84, Row, static party => party.HoldFeast()) { IsGreat = true };

    private static readonly List<WinAct> Seen = [];

    /// <summary>It celebrates something rare, and takes its time.</summary>
    public bool IsGreat { get; private init; }

    /// <summary>Of what happens at every win, a usual one shows all in less time.</summary>
    public float Pace => IsGreat ? 1 : PaceOfUsual;

    private static bool IsRestaurantComplete => ResMap.dicRestaurant.GetValueOrDefault(GameSetting.IDRestaurant)?.LastLevel == GameSetting.Num_Levels;

    private static bool IsJustInTime => GameSetting.HasClock && GameManage.Score < GameSetting.GOAL * NarrowMargin;

    /// <summary>Chooses how to celebrate a star of the level.</summary>
    public static WinAct Choose(int star)
    {
        var great = GameSetting.IsEncore ? null : star == GameConstan.MostStars ? Crowned : star == 1 && IsRestaurantComplete ? Feast : null;
        var first = GameSetting._NumberWinAds % Usual.Length;
        var fitting = Usual.Skip(first).Concat(Usual.Take(first)).ToList();
        if (GameSetting.IsEveryoneHappy) fitting.Insert(0, Loved);
        if (IsJustInTime) fitting.Insert(0, JustInTime);
        var chosen = great != null && great != Seen.LastOrDefault() ? great : fitting.MinBy(Seen.IndexOf)!;
        Seen.Remove(chosen);
        Seen.Add(chosen);
        return chosen;
    }

    [OnGameStart]
    private static void Reset() => Seen.Clear();
}
