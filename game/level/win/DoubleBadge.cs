/*
 * Presents the doubling booster over the coins of a win, then the text of its effect in the same
 * place. AddTo builds both as groups that start unseen, and everything after that only fades them.
 * ShowBooster plays the whole sequence by itself, while Tell and Hide show and remove a text of
 * the caller's choice.
 */
namespace Talmoria;

/// <summary>The badge on the coins of a win: the booster that doubles them, and what it does.</summary>
public sealed class DoubleBadge : Component
{
    private const float FadeTime = 0.1f;
    private const float AppearTime = 0.3f;

    private CanvasGroup booster = null!;
    private CanvasGroup effect = null!;
    private Label text = null!;

    public static DoubleBadge AddTo(GameObject coins)
    {
        var root = coins.Area("Double", 44, 44, 0, 0);
        return root.Add<DoubleBadge>(badge =>
        {
            badge.booster = root.Area("Booster", 0, 0, 0, 0).Add<CanvasGroup>();
            badge.booster.GameObject.Icon(RewardPictures.Of(BoosterId.DoubleCoins), 0, 0, 56, 56);
            badge.effect = root.Area("Added", 0, 0, 0, 0).Add<CanvasGroup>();
            badge.text = badge.effect.GameObject.Text("", 0, 0, 110, 46, 38, "Gold");
            badge.booster.Alpha = badge.effect.Alpha = 0;
        });
    }

    /// <summary>Shows the booster and then what it does to the coins.</summary>
    public void ShowBooster(Action done) => StartRoutine(Present(done));

    public void Tell(string added)
    {
        text.Text = added;
        Fade(effect, 1, FadeTime);
    }

    public void Hide() => Fade(effect, 0, FadeTime).Delay(0.2f);

    /// <summary>
    /// The booster shows from 0.1 s and fades at 1.0 s. At 1.1 s "x2" begins to appear and done is
    /// called, without waiting for the fade; at 2.4 s it leaves.
    /// </summary>
    private IEnumerator<Wait> Present(Action done)
    {
        yield return Wait.Seconds(0.1f);
        text.Text = "x2";
        Fade(booster, 1, AppearTime);
        yield return Wait.Seconds(0.9f);
        Fade(booster, 0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        Fade(effect, 1, AppearTime);
        done();
        yield return Wait.Seconds(1.3f);
        Fade(effect, 0, FadeTime);
    }

    private static Tween Fade(CanvasGroup part, float alpha, float seconds) => part.TweenAlpha(alpha, seconds).Ease(Ease.Linear);
}
