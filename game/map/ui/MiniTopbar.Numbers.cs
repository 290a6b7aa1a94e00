namespace Talmoria;

// What the counters show, and how they answer when something flies into them.
public sealed partial class MiniTopbar
{
    private const float CountTime = 0.5f;
    private const float CountStep = 0.04f;

    /// <summary>Where flying coins, gems and hearts arrive.</summary>
    public Image imgCoin => coins.Icon;

    public Image imgGem => gems.Icon;

    public Image imgHeart => hearts.Icon;

    /// <summary>Whether a number is still on its way to what the player owns.</summary>
    public bool IsCounting => new[] { coins, gems }.Any(static counter => counter.Text.Get<CountingLabel>() is { IsCounting: true });

    /// <summary>Shows numbers of one's own, from which the next update counts on.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numBoots, int numHeart)
    {
        Count(coins, numCoin, false);
        Count(gems, numGem, false);
    }

    /// <summary>Goes to what the player owns now, counting where asked for.</summary>
    public void UpdateTopbar(bool playAnimCoin, bool playAnimGem, bool playAnimBoost, bool playAnimHeart)
    {
        Count(coins, GameConstan.GetCoin(), playAnimCoin);
        Count(gems, GameConstan.GetGem(), playAnimGem);
        SetInfoHeart();
        TopBarMap.Instance?.UpdateCoinsGemEffect();
    }

    /// <summary>Shows the hearts and their time.</summary>
    public void SetInfoHeart() => hearts.Show();

    /// <summary>A heart has arrived.</summary>
    public void RunAnimHeart() => imgHeart.Bounce(1.1f);

    // Several rewards land together: the second one leaves the number running that the first has started.
    internal static void Count(IconCounter counter, int to, bool runs)
    {
        var number = counter.Text.GameObject.GetOrAdd<CountingLabel>();
        number.stepTime = CountStep;
        if (!runs || !counter.Root.ActiveInHierarchy) number.SetValue(to);
        else if (number.targetValue != to) number.CountTo(to, CountTime);
    }

    private void ShowOwned() => UpdateTopbar(false, false, false, false);
}
