/*
 * Writes the strip's numbers and makes its icons pulse when coins or gems arrive. The shared
 * shownNumbers holds the amounts that the counters were last told to show, and each update counts
 * from there to what the player owns. SetCurrentCoinGemBoost can put other numbers there first, so
 * that the next animated update starts from them.
 */
namespace Talmoria;

// What the counters show, and how they answer when something flies into them.
public sealed partial class MiniTopbar
{
    private const float CountTime = 0.5f;

    private (int Coins, int Gems, int Hearts) shownNumbers;

    /// <summary>Where flying coins and gems arrive.</summary>
    public Image imgCoin => coins.Icon;

    public Image imgGem => gems.Icon;

    /// <summary>Shows numbers of one's own, from which the next update counts on.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numBoots, int numHeart)
    {
        shownNumbers = (numCoin, numGem, numHeart);
        (coins.Text.Text, gems.Text.Text, hearts.Text.Text) = ($"{numCoin}", $"{numGem}", $"{numHeart}");
    }

    /// <summary>Goes to what the player owns now, counting where asked for.</summary>
    public void UpdateTopbar(bool playAnimCoin, bool playAnimGem, bool playAnimBoost, bool playAnimHeart)
    {
        var (coinsBefore, gemsBefore, heartsBefore) = shownNumbers;
        // Holds the goal as soon as counting begins, so an update in mid-count starts from that
        // goal and not from the number on screen.
        shownNumbers = (GameConstan.GetCoin(), GameConstan.GetGem(), GameConstan.GetHeart());
        Count(coins.Text, coinsBefore, shownNumbers.Coins, playAnimCoin);
        Count(gems.Text, gemsBefore, shownNumbers.Gems, playAnimGem);
        Count(hearts.Text, heartsBefore, shownNumbers.Hearts, playAnimHeart);
    }

    private static void Count(Label text, int from, int to, bool runs)
    {
        // Stops a count that still runs, as it would go on writing over the new text.
        Tweens.KillAll(text.GameObject);
        // From 100 to 150 with runs set, the text climbs for half a second; equal numbers or no
        // animation write the goal at once.
        if (runs && from != to) text.GameObject.TweenInt(from, to, CountTime, number => text.Text = $"{number}").RealTime();
        else text.Text = $"{to}";
    }

    private static void Pulse(Image icon)
    {
        // Sets a fixed size instead of enlarging the present one, so quick arrivals don't add up.
        icon.GameObject.LocalScale = new Vector2(1.3f);
        icon.GameObject.TweenScale(1, 0.25f).RealTime();
    }

    private void ShowOwned() => UpdateTopbar(false, false, false, false);

    private void ListenForArrivals(bool isListening)
    {
        var bus = EventDispatcher.Instance;
        if (isListening)
        {
            bus.AddListener(EventName.AnimCoinTopbar, CoinArrives);
            bus.AddListener(EventName.AnimGemTopbar, GemArrives);
            return;
        }
        bus.RemoveListener(EventName.AnimCoinTopbar, CoinArrives);
        bus.RemoveListener(EventName.AnimGemTopbar, GemArrives);
    }

    private void CoinArrives(EventName key, object? data) => Pulse(imgCoin);

    private void GemArrives(EventName key, object? data) => Pulse(imgGem);
}
