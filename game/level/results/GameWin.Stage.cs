/*
 * Decides how this win is celebrated and brings the guests on. DressStage chooses the act and
 * takes from it the paper rain and the cook's size and place, then colours the curtains and names
 * the guests. It has to run before LetGuestsCheer, which PlayAnim calls to raise as many guests as
 * the act has places and to start its trick. BuildGuests and Sew fill the lists that both work on.
 */
namespace Talmoria;

// The curtains hang in the colours of the restaurant, and guests who were served celebrate with the cook, each time in another way.
public sealed partial class GameWin
{
    private const float GuestScale = 0.78f;
    private const float GuestWay = 420;
    private const float GuestRiseTime = 0.4f;
    private const float GuestStagger = 0.1f;
    /// <summary>
    /// An act may have at most this many places, because LetGuestsCheer takes a rig from guests for
    /// each one.
    /// </summary>
    private const int MostGuests = 5;
    private const float SecondVolley = 1.1f;

    /// <summary>Two colours for each restaurant; they take turns.</summary>
    private static readonly Color[][] Cloths =
    [
        Colors("#E03A70", "#1FA38C"), Colors("#2E8BDB", "#F9922A"), Colors("#1595B0", "#E2503E"), Colors("#8149CC", "#D63F92"),
        Colors("#23978A", "#7D58C9"), Colors("#E0662B", "#2F78CC"), Colors("#3C9A4B", "#C33F3A"), Colors("#D9402F", "#5E9E2E"),
    ];

    private readonly List<Image> cloth = [];
    private readonly List<Rig> guests = [];

    /// <summary>How this win is celebrated.</summary>
    public WinAct Act { get; private set; } = Usual[0];

    private void DressStage()
    {
        Act = ChooseAct();
        // Restaurant 1 takes the first pair, and numbers past the eighth begin again: 10 gives 9 %
        // 8 = 1, the second pair. Numbers below 1 use the first pair too.
        var color = Cloths[Math.Max(0, GameSetting.IDRestaurant - 1) % Cloths.Length][GameSetting._NumberWinAds % 2];
        foreach (var picture in cloth) picture.Color = color;
        foreach (var rain in EffectCanonPaper) rain.DataName = Act.Rain;
        cookPlace.LocalScale = new Vector2(Act.CookSize);
        // Scaling the place would also move the cook away from its origin. The shift takes that
        // back: at size 1.2 he would stand at 1.2 times CookPlace, and -0.2 times CookPlace is
        // added.
        cookPlace.LocalPosition = EffectGameWin.CookPlace * (1 - Act.CookSize) + new Vector2(0, Act.CookHeight);
        // Happy people come first and regulars fill up the rest. Whoever is also among the hungry
        // moves to the end, since false sorts before true and the sort keeps the order otherwise.
        var friends = GameSetting.HappyPeople.Concat(People.Regulars(guests.Count * (GameSetting.Num_Levels + _levelStage))).Distinct().OrderBy(GameSetting.HungryPeople.Contains);
        foreach (var (guest, person) in guests.Zip(friends))
        {
            guest.DataName = person;
            guest.GameObject.SetActive(false);
        }
    }

    // They rise one after the other.
    private void LetGuestsCheer()
    {
        for (var i = 0; i < Act.Guests.Length; i++)
        {
            var (guest, place) = (guests[i].GameObject, Act.Guests[i]);
            guest.SetActive(true);
            guests[i].SetAnimation("happy");
            // Guests on the right of the cook are mirrored by a negative width.
            guest.LocalScale = new Vector2(place.X < CookX ? GuestScale : -GuestScale, GuestScale);
            // Starts 420 below the place; the first guest rises after 0.1 seconds, the third after
            // 0.3.
            guest.AnchoredPosition = place - new Vector2(0, GuestWay);
            guest.TweenAnchoredY(place.Y, GuestRiseTime).Ease(Ease.OutBack).Delay(GuestStagger * (i + 1)).RealTime();
        }
        Act.Trick?.Invoke(this);
    }

    private void BuildGuests()
    {
        crowd = cook.Area("Guests", 0, 0, 0, 0);
        for (var i = 0; i < MostGuests; i++) guests.Add(crowd.Area("Guest", 0, 0, 0, 0).Add<Rig>(static rig => rig.TakesTaps = false));
        props = crowd.Area("Props", 0, 0, 0, 0);
    }

    // The cloth takes any colour; its light and its gold lie above it.
    private GameObject Sew(GameObject parent, string picture, float x, float y)
    {
        var sewn = parent.Picture(picture, x, y);
        cloth.Add(sewn);
        // The trim isn't added to cloth, so DressStage leaves its colours alone. Every picture
        // sewn here needs a partner whose name ends in _trim.
        sewn.GameObject.Fill(picture + "_trim", 0, 0, 0, 0).GameObject.Stretch();
        return sewn.GameObject;
    }

    private static Color[] Colors(string first, string second) => [Color.Parse(first), Color.Parse(second)];
}
