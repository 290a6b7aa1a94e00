/*
 * Sends a reward to its counter in four flights. AddCoins and AddGems build hidden flyers that
 * differ only in picture, trails, event and sound. Fly sends the icon off at once and leaves its
 * copies to FlyClones; each landing goes through Arrive, which dispatches the flyer's event.
 */
namespace Talmoria;

/// <summary>Coins or gems of a win, which were paid long ago, fly to their counter: an icon with its trails first, then its copies one after the other.</summary>
public sealed class WinFlyer : Component
{
    private const int Copies = 3;
    private const float ArcRadius = -3;
    private const float FlightTime = 0.25f;
    private const float CopyDelay = 0.1f;

    /// <summary>Seconds until the last copy has landed.</summary>
    public const float ShownTime = Copies * CopyDelay + FlightTime;

    public Image Icon = null!;
    public List<Effect> Lines = [];

    private EventName arrival;
    private Action sound = null!;

    public static WinFlyer AddCoins(GameObject board) => Add(
        board, "ui/reward/coin", "trail_gold", [new(1, 0.927f, 0.1179f, 0.4705f), new(1, 0.9728f, 0)], EventName.AnimCoinTopbar, AudioManage.instance.PlayRunCoin);

    public static WinFlyer AddGems(GameObject board) => Add(
        board, "ui/reward/gem", "trail_gem", [new(1, 0.1176f, 0.8815f, 0.4705f), new(1, 0, 0.8548f)], EventName.AnimGemTopbar, AudioManage.instance.PlayRunGem);

    /// <summary>Flies from what the win has brought to its counter.</summary>
    public void Fly(WinNumber won, Image? counter)
    {
        won.Sound();
        // Without a counter there is nowhere to fly to, and only the sound is heard.
        if (counter == null) return;
        Icon.PictureName = won.Icon.PictureName;
        var icon = Icon.GameObject;
        GameObject.Position = won.Icon.GameObject.Position;
        GameObject.SetActive(true);
        var end = counter.GameObject.Position;
        // Cloned before the icon moves and before its trails are switched on, so the copies start
        // from the same place and the trails stay with the first flight.
        var copies = Enumerable.Range(0, Copies).Select(_ => icon.Clone(GameObject)).ToArray();
        foreach (var line in Lines) line.GameObject.SetActive(true);
        EffectController.Instance.MoveFood(icon, icon.Position, end, ArcRadius, FlightTime, () =>
        {
            // Only the first landing plays the sound and refreshes the top bar; the copies just
            // dispatch the event.
            icon.LocalScale = Vector2.Zero;
            Arrive();
            sound();
            MiniTopbar.Instance?.UpdateTopbar(true, true, true, true);
        }, false);
        StartRoutine(FlyClones(copies, end));
    }

    private static WinFlyer Add(GameObject board, string picture, string trail, Color[] colors, EventName arrival, Action sound)
    {
        var place = board.Area("Flyer", 0, 0, 0, 0);
        return place.Add<WinFlyer>(flyer =>
        {
            (flyer.arrival, flyer.sound) = (arrival, sound);
            flyer.Icon = place.Icon(picture, 0, 0, 60, 60);
            flyer.Lines = [.. colors.Select(color => flyer.Icon.GameObject.Area("Line", 0, 0, 0, 0).Add<Effect>(line => (line.DataName, line.Color) = (trail, color)))];
            foreach (var line in flyer.Lines) line.GameObject.SetActive(false);
            place.SetActive(false);
        });
    }

    private IEnumerator<Wait> FlyClones(GameObject[] lstClone, Vector2 posEnd)
    {
        foreach (var copy in lstClone)
        {
            // The wait comes before each copy, so they start after about 0.1, 0.2 and 0.3 seconds
            // and the last lands at 0.3 + 0.25 = 0.55. ShownTime is the same sum and must change
            // along with this order.
            yield return Wait.Seconds(CopyDelay);
            EffectController.Instance.MoveFood(copy, copy.Position, posEnd, ArcRadius, FlightTime, Arrive, true);
        }
    }

    private void Arrive() => EventDispatcher.Instance.Dispatch(arrival, null);
}
