namespace Talmoria;

// Two guests of the level stand behind its panel, one at each side.
public partial class LevelScreen
{
    private const float GuestSize = 1.02f;
    private const float GuestsApart = 392;
    private const float GuestFoot = -384;
    private const float GuestRise = 420;
    private const float GuestTime = 0.45f;

    private static readonly int[] Sides = [-1, 1];

    private Rig[] guests = null!;

    /// <summary>How the guests feel about the level.</summary>
    protected virtual string GuestMood => "idle";

    private void BuildGuests(GameObject stand) => guests = [.. Sides.Select(side =>
    {
        var guest = stand.Area("Guest", side * GuestsApart, GuestFoot, 1, 1);
        guest.Index = 0;
        guest.LocalScale = new Vector2(-side * GuestSize, GuestSize);
        return guest.Add<Rig>(static rig => rig.TakesTaps = false);
    })];

    private void ShowGuests()
    {
        for (var i = 0; i < guests.Length; i++)
        {
            guests[i].DataName = People.Regular(guests.Length * GameSetting.Num_Levels + i);
            guests[i].SetAnimation(GuestMood);
            var guest = guests[i].GameObject;
            guest.AnchoredPosition = guest.AnchoredPosition with { Y = GuestFoot - GuestRise };
            guest.TweenAnchoredY(GuestFoot, GuestTime).Ease(Ease.OutBack).Delay(0.15f * (i + 1)).RealTime();
        }
    }
}
