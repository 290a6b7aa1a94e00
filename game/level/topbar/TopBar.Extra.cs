namespace Talmoria;

// Who has reached the goal still earns with everybody who comes. Where the goal counts something else, the coins earned since then stand beside it.
public sealed partial class TopBar
{
    private const float ExtraPulse = 1.25f;
    private const float CounterX = 10;
    private const float CounterWidth = 142;
    private const float CounterXBesideExtra = -36;
    private const float CounterWidthBesideExtra = 64;

    /// <summary>What was earned when the goal was reached. Null before, and where coins are the goal.</summary>
    private int? coinsForGoal;

    private int shownExtra;

    private void RunExtra()
    {
        if (coinsForGoal is not { } enough || txtReached.GameObject.ActiveSelf || GameSetting.Current_Coins - enough is var coins && coins == shownExtra) return;
        ShowExtra(coins);
        extra.LocalScale = Vector2.One;
        extra.TweenScale(ExtraPulse, 0.3f).Ease(Ease.Punch);
    }

    private void ShowExtra(int coins)
    {
        shownExtra = coins;
        txtExtra.Text = $"+{coins}";
        extra.SetActive(coins > 0);
        var counter = txtCoins.GameObject;
        (counter.LocalPosition, counter.Size) = coins > 0
            ? (counter.LocalPosition with { X = CounterXBesideExtra }, counter.Size with { X = CounterWidthBesideExtra })
            : (counter.LocalPosition with { X = CounterX }, counter.Size with { X = CounterWidth });
    }
}
