namespace Talmoria;

// What the counters show, and how they answer when something flies into them.
public sealed partial class MiniTopbar
{
    private const float CountTime = 0.5f;

    private (int Coins, int Gems, int Hearts) shownNumbers;

    /// <summary>Where flying coins, gems and hearts arrive.</summary>
    public Image imgCoin => coins.Icon;

    public Image imgGem => gems.Icon;

    public Image imgHeart => hearts.Icon;

    /// <summary>Shows numbers of one's own, from which the next update counts on.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numBoots, int numHeart)
    {
        shownNumbers = (numCoin, numGem, numHeart);
        (coins.Text.Text, gems.Text.Text) = ($"{numCoin}", $"{numGem}");
    }

    /// <summary>Goes to what the player owns now, counting where asked for.</summary>
    public void UpdateTopbar(bool playAnimCoin, bool playAnimGem, bool playAnimBoost, bool playAnimHeart)
    {
        var (coinsBefore, gemsBefore, _) = shownNumbers;
        shownNumbers = (GameConstan.GetCoin(), GameConstan.GetGem(), GameConstan.GetHeart());
        Count(coins.Text, coinsBefore, shownNumbers.Coins, playAnimCoin);
        Count(gems.Text, gemsBefore, shownNumbers.Gems, playAnimGem);
        SetInfoHeart();
        TopBarMap.Instance?.UpdateCoinsGemEffect();
    }

    /// <summary>Shows the hearts and their time.</summary>
    public void SetInfoHeart() => hearts.Show();

    /// <summary>A heart has arrived.</summary>
    public void RunAnimHeart() => imgHeart.Bounce(1.1f);

    // Several rewards land together: the second one leaves the number running that the first has started.
    internal static void Count(Label text, int from, int to, bool runs)
    {
        if (runs && from == to) return;
        Tweens.KillAll(text.GameObject);
        if (runs) text.GameObject.TweenInt(from, to, CountTime, number => text.Text = $"{number}").RealTime();
        else text.Text = $"{Math.Max(0, to)}";
    }

    private void ShowOwned() => UpdateTopbar(false, false, false, false);
}
