/*
 * Picks the celebration of a win and plays it. ChooseAct gathers the acts that fit and returns
 * one; an act carries numbers, the places of the guests and, for some, an action that calls one of
 * the methods below. Emblems, dishes and hearts are hung under props, so that one sweep removes
 * them, while the crown hangs under AnimMC and has its own field. Seen is static and remembers the
 * order of acts from win to win until the game starts anew.
 */
namespace Talmoria;

// How a win is celebrated follows from what has happened; of the ways that fit, the one comes that wasn't seen for longest.
public sealed partial class GameWin
{
    private const float PaceOfUsual = 0.6f;
    private const float TimeForGreat = 1.2f;
    private const float NarrowMargin = 1.05f;
    private const float EmblemTime = 0.35f;
    private const float TimeToPose = 1.3f;
    private const float JumpHeight = 44;
    private const float JumpTime = 0.42f;
    private const float JumpStagger = 0.13f;
    private const int Juggled = 3;
    private const float JuggledSize = 2.3f;
    private const float HandsHeight = -10;
    private const float GuestHeight = 270;
    private const float CrownHeight = 384;
    private const float CrownFall = 420;

    /// <summary>
    /// An act's places also set how many guests take part: JumpInTurn uses their count as the index
    /// range into guests, so that collection needs at least as many entries.
    /// </summary>
    private static readonly Vector2[] Beside = [new(-232, -420), new(-606, -430), new(592, -420)];
    private static readonly Vector2[] Row = [new(-590, -440), new(-468, -452), new(-340, -452), new(-216, -440), new(592, -430)];

    private static readonly WinAct[] Usual =
    [
        new("confetti_rain", 1, 0, Beside),
        new("confetti_rain", 0.82f, -20, Beside, static win => win.Juggle()),
        new("petal_rain", 0.84f, 100, Row, static win => win.StartRoutine(win.TakePhoto())),
        new("star_rain", 0.84f, 116, Row, static win => win.StartRoutine(win.JumpInTurn())),
    ];

    private static readonly WinAct Loved = new("heart_rain", 0.82f, -10, Beside, static win => win.ShowHearts());
    private static readonly WinAct JustInTime = new("confetti_rain", 0.82f, -10, Beside, static win => win.RingClock());
    private static readonly WinAct Crowned = new("star_rain", 0.92f, -20, Beside, static win => win.StartRoutine(win.Crown())) { IsGreat = true };
    private static readonly WinAct Feast = new("star_rain", 0.74f, 84, Row, static win => win.HoldFeast()) { IsGreat = true };

    /// <summary>
    /// Oldest first, the latest at the end. ChooseAct removes an act before adding it, so none is
    /// listed twice.
    /// </summary>
    private static readonly List<WinAct> Seen = [];

    private GameObject crowd = null!;
    private GameObject cookPlace = null!;
    private GameObject props = null!;
    private GameObject? crown;

    /// <summary>Of what happens at every win, a usual one shows all in less time.</summary>
    private float Pace => Act.IsGreat ? 1 : PaceOfUsual;

    /// <summary>
    /// A restaurant that isn't in the dictionary yields null, which equals no level, so the answer
    /// is false.
    /// </summary>
    private static bool IsRestaurantComplete => ResMap.dicRestaurant.GetValueOrDefault(GameSetting.IDRestaurant)?.LastLevel == GameSetting.Num_Levels;

    /// <summary>
    /// Reached must stay under 105 percent of the goal: with a goal of 1000, 1040 is narrow and
    /// 1060 isn't. Other modes don't count.
    /// </summary>
    private static bool IsJustInTime => GameSetting.Mode_Level == 1 && Reached < GameSetting.GOAL * NarrowMargin;

    private WinAct ChooseAct()
    {
        // The most stars are tested first, so Crowned goes before Feast when both would fit. An
        // encore gets no great act.
        var great = GameSetting.IsEncore ? null : _levelStage == GameConstan.MostStars ? Crowned : _levelStage == 1 && IsRestaurantComplete ? Feast : null;
        // The count of wins turns the list, so unseen acts don't always come in the same order: at
        // 6 wins and four acts, 6 % 4 = 2 puts the petals first.
        var first = GameSetting._NumberWinAds % Usual.Length;
        var fitting = Usual.Skip(first).Concat(Usual.Take(first)).ToList();
        if (GameSetting.IsEveryoneHappy) fitting.Insert(0, Loved);
        if (IsJustInTime) fitting.Insert(0, JustInTime);
        // IndexOf gives -1 for an act not yet seen, which ranks it before all seen ones; after
        // that the lowest index is the one longest ago. On a tie MinBy takes the first, so
        // JustInTime goes before Loved, and Loved before the usual ones. A great act overrides
        // this unless it was also the last one shown.
        var chosen = great != null && great != Seen.LastOrDefault() ? great : fitting.MinBy(Seen.IndexOf)!;
        Seen.Remove(chosen);
        Seen.Add(chosen);
        return chosen;
    }

    // What the win was about hangs large above the cook.
    private GameObject HangUp(string picture, float size, float y)
    {
        var emblem = props.Area("Emblem", CookX, y, 0, 0);
        emblem.Picture("fx/glow", 0, 0, size * 1.7f).Alpha = 0.7f;
        // It starts at no size and stays unseen until GuestRiseTime has passed.
        emblem.LocalScale = Vector2.Zero;
        emblem.TweenScale(1, EmblemTime).Ease(Ease.OutBack).Delay(GuestRiseTime).RealTime();
        return emblem.Picture(picture, 0, 0, size).GameObject;
    }

    private void RingClock() => HangUp("ui/clock", 210, 205).Add<EffectClock>();

    private void ShowHearts()
    {
        HangUp(GoalLine.PictureOf(3), 190, 205).Add<ZoomBtn>();
        foreach (var place in Act.Guests) props.Area("Hearts", place.X, place.Y + GuestHeight, 0, 0).Add<Effect>(static hearts => hearts.DataName = "deco_hearts").GameObject.LocalScale = new Vector2(2.4f);
    }

    private void HoldFeast()
    {
        HangUp("stage/trophy_gold", 190, 226).Add<ZoomBtn>();
        Delay(() => EffectController.ShootConfetti(canon), SecondVolley);
        StartRoutine(JumpInTurn());
    }

    // She keeps the dishes in the air that were ordered most.
    private void Juggle()
    {
        var dishes = GameSetting.MostOrderedDishes(Juggled);
        var hands = props.Area("Juggled", CookX, HandsHeight, 0, 0);
        // Fewer dishes than places are repeated: two dishes fill the three places as 0, 1, 0. With
        // none the loop doesn't run, which also keeps the remainder from dividing by zero.
        for (var i = 0; i < Juggled && dishes.Length > 0; i++) StatusObject.FillPlace(dishes[i % dishes.Length], hands.Area("Dish", 0, 0, 0, 0), JuggledSize);
        hands.Add<Juggling>();
        // First she must be there herself.
        hands.LocalScale = Vector2.Zero;
        hands.TweenScale(1, EmblemTime).Delay(2 * GuestRiseTime).RealTime();
    }

    private IEnumerator<Wait> Crown()
    {
        yield return Wait.Real(SecondVolley);
        EffectController.ShootConfetti(canon);
        // As a child of AnimMC the crown moves along with it. The picture starts at 384 + 420 =
        // 804 and falls to 384, where the landing effect plays.
        crown = AnimMC.GameObject.Area("Crown", 0, 0, 0, 0);
        var gold = crown.Picture("stage/crown", 0, CrownHeight + CrownFall, 190).GameObject;
        gold.TweenLocalY(CrownHeight, 0.5f).Ease(Ease.InQuad).OnDone(() => Effects.Play("star_landed", gold.Position, props));
    }

    // All hold still for a moment, then the flash goes off.
    private IEnumerator<Wait> TakePhoto()
    {
        yield return Wait.Real(TimeToPose);
        var flash = props.Picture("fx/glow", CookX, 0, 1500);
        flash.TweenAlpha(0, 0.6f).RealTime();
        Effects.Play("star_shine", new Vector2(CookX, 200), props);
    }

    private IEnumerator<Wait> JumpInTurn()
    {
        yield return Wait.Real(TimeToPose);
        // This goes on until the routine is stopped from outside. With five guests a round takes 5
        // * 0.13 + 0.42 = 1.07 seconds, so each has landed before jumping again; the jump starts
        // from the current position, which must be the ground.
        while (true)
        {
            for (var i = 0; i < Act.Guests.Length; i++)
            {
                guests[i].GameObject.TweenLocalJump(guests[i].GameObject.LocalPosition, JumpHeight, JumpTime).RealTime();
                yield return Wait.Real(JumpStagger);
            }
            yield return Wait.Real(JumpTime);
        }
    }

    [OnGameStart]
    private static void ForgetActs() => Seen.Clear();
}
