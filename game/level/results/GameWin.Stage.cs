namespace Talmoria;

// No two wins in a row look alike: the curtains change their colour, something else falls from the sky, and guests of the level cheer with the cook. Great wins bring more of them.
public sealed partial class GameWin
{
    private const float GuestScale = 0.78f;
    private const float GuestWay = 420;
    private const float GuestRiseTime = 0.4f;
    private const float GuestStagger = 0.12f;
    private const float NarrowMargin = 1.05f;
    private const float SecondVolley = 1.1f;

    private static readonly string[] Cloths = ["", "_violet", "_blue"];
    private static readonly string[] Rains = ["confetti_rain", "star_rain", "heart_rain", "petal_rain"];

    /// <summary>Where they stand, the first ones at every win.</summary>
    private static readonly Vector2[] GuestPlaces = [new(-232, -420), new(-606, -430), new(592, -420)];

    private readonly List<(Image Picture, string Name)> cloth = [];
    private readonly List<Rig> guests = [];

    /// <summary>The last star of a level, or a goal that was reached only just.</summary>
    private bool IsGreat => _levelStage == GameConstan.MostStars || Reached < GameSetting.GOAL * NarrowMargin;

    private void DressStage()
    {
        var win = GameSetting.Num_Levels + _levelStage;
        foreach (var (picture, name) in cloth) picture.PictureName = name + Cloths[win % Cloths.Length];
        foreach (var rain in EffectCanonPaper) rain.DataName = Rains[win % Rains.Length];
        var people = UIGameplayManager.Instance?.lstCustomer.Select(static guest => guest.ObjSkeleton.DataName).Where(static name => name.Length > 0).Distinct().ToArray() ?? [];
        for (var i = 0; i < guests.Count; i++)
        {
            guests[i].DataName = i < people.Length ? people[i] : People.Regular(guests.Count * win + i);
            guests[i].GameObject.SetActive(false);
        }
    }

    // They rise beside the cook, each a moment after the other.
    private void LetGuestsCheer()
    {
        for (var i = 0; i < (IsGreat ? guests.Count : 1 + _levelStage % 2); i++)
        {
            var guest = guests[i].GameObject;
            guest.SetActive(true);
            guests[i].SetAnimation("happy");
            guest.AnchoredPosition = GuestPlaces[i] - new Vector2(0, GuestWay);
            guest.TweenAnchoredY(GuestPlaces[i].Y, GuestRiseTime).Ease(Ease.OutBack).Delay(GuestStagger * (i + 1)).RealTime();
        }
        if (IsGreat) Delay(() => EffectController.ShootConfetti(canon), SecondVolley);
    }

    private void BuildGuests(GameObject light)
    {
        var crowd = light.Area("Guests", -CookX, 0, 0, 0);
        foreach (var place in GuestPlaces)
        {
            var guest = crowd.Area("Guest", place.X, place.Y, 0, 0);
            guest.LocalScale = new Vector2(-MathF.Sign(place.X) * GuestScale, GuestScale);
            guests.Add(guest.Add<Rig>(static rig => rig.TakesTaps = false));
        }
    }

    private void Sew(Image picture) => cloth.Add((picture, picture.PictureName));
}
