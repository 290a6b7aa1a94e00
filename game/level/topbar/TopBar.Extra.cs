using System.Globalization;

namespace Talmoria;

// Who has reached the goal still earns with everybody who comes: from then on the bar shows these coins.
public sealed partial class TopBar
{
    private const float ExtraPulse = 1.25f;

    /// <summary>What the player had earned when the goal was reached; null before.</summary>
    private int? coinsAtGoal;

    private int shownExtra;

    private void StartExtra()
    {
        coinsAtGoal = GameSetting.Current_Coins;
        counting.Kill();
        GameSetting.ChangeUICoin(iconCoins);
        Pop(iconCoins);
        ShowExtra(0);
    }

    private void RunExtra()
    {
        if (coinsAtGoal is not { } before || GameSetting.Current_Coins - before is var coins && coins == shownExtra) return;
        ShowExtra(coins);
        txtCoins.GameObject.LocalScale = Vector2.One;
        txtCoins.GameObject.TweenScale(ExtraPulse, 0.3f).Ease(Ease.Punch);
    }

    private void ShowExtra(int coins)
    {
        shownExtra = coins;
        txtCoins.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Gameplay/Extra"), coins);
    }
}
