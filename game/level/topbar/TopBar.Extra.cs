using System.Globalization;

namespace Talmoria;

// Who has reached the goal still earns with everybody who comes: from the first extra coin on the bar shows these.
public sealed partial class TopBar
{
    private const float ExtraPulse = 1.25f;

    /// <summary>All coins beyond these are extra: the goal, or what was earned when another goal was reached. Null before.</summary>
    private int? coinsForGoal;

    private int shownExtra;

    private void RunExtra()
    {
        if (coinsForGoal is not { } enough || txtReached.GameObject.ActiveSelf || GameSetting.Current_Coins - enough is var coins && coins == shownExtra) return;
        if (shownExtra == 0)
        {
            GameSetting.ChangeUICoin(iconCoins);
            Pop(iconCoins);
        }
        shownExtra = coins;
        txtCoins.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Gameplay/Extra"), coins);
        txtCoins.GameObject.LocalScale = Vector2.One;
        txtCoins.GameObject.TweenScale(ExtraPulse, 0.3f).Ease(Ease.Punch);
    }
}
