namespace Talmoria;

/// <summary>Guests who come up from below and watch beside a window.</summary>
public sealed class Onlookers
{
    private const float Size = 1.02f;
    private const float Foot = -384;
    private const float Way = 420;
    private const float RiseTime = 0.45f;
    private const float Stagger = 0.15f;

    private readonly Rig[] guests;

    /// <summary>Lets them stand at these distances from the middle, behind everything else in there; all look inwards.</summary>
    public Onlookers(GameObject stand, params ReadOnlySpan<float> places)
    {
        guests = new Rig[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            var guest = stand.Area("Guest", places[i], Foot, 1, 1);
            guest.Index = 0;
            guest.LocalScale = new Vector2(-MathF.Sign(places[i]) * Size, Size);
            guests[i] = guest.Add<Rig>(static rig => rig.TakesTaps = false);
        }
    }

    /// <summary>Lets them arrive; the same occasion brings the same people. Nobody comes when the cook has something to teach, who stands there then.</summary>
    public void Come(int occasion, string mood)
    {
        var isFree = TutorialManage.Instance is not { ComesAlong: true };
        for (var i = 0; i < guests.Length; i++)
        {
            guests[i].GameObject.SetActive(isFree);
            guests[i].DataName = People.Regular(guests.Length * occasion + i);
            guests[i].SetAnimation(mood);
            var guest = guests[i].GameObject;
            guest.AnchoredPosition = guest.AnchoredPosition with { Y = Foot - Way };
            guest.TweenAnchoredY(Foot, RiseTime).Ease(Ease.OutBack).Delay(Stagger * (i + 1)).RealTime();
        }
    }
}
