/*
 * Builds the row once in Create, with a coin picture that Show replaces and a gem count without
 * text; Show then fills in what depends on the chosen level and the current world, using the
 * fields that Build has set.
 */
using System.Globalization;

namespace Talmoria;

/// <summary>Stands where the stars of a level were once all are won: what the next round is, and what it brings.</summary>
public sealed class ExtraRound : Component
{
    private const float Width = 510;
    private const float Height = 100;
    private const float StarsX = -186;
    private const float StarStep = 34;
    private const float TextX = 20;
    private const float TextWidth = 296;
    private const float RewardX = 212;

    private Image coins = null!;
    private GameObject gems = null!;
    private Label number = null!;

    public static ExtraRound Create(GameObject parent, float x, float y) =>
        parent.Fill("ui/panel/row", x, y, Width, Height, 0.8f).GameObject.Add<ExtraRound>(static round => round.Build());

    /// <summary>Shows what the chosen level brings.</summary>
    public void Show()
    {
        // Chosen anew at each call, since the world may have changed after Build ran.
        coins.PictureName = RewardPictures.CoinOf(GameSetting.IDWorldMap);
        gems.SetActive(GameSetting.RewardHardLevel > 0);
        // Reads the flag set just above, so the order matters: with a reward of 5 the coin moves
        // to 20 and leaves room for the gems at -24; with 0 it stands alone at 0.
        coins.GameObject.AnchoredPosition = new Vector2(RewardX, gems.ActiveSelf ? 20 : 0);
        number.Text = GameSetting.RewardHardLevel.ToString(CultureInfo.InvariantCulture);
    }

    private void Build()
    {
        // The stars stand at x -220, -186 and -152, the middle one at y 10 and its neighbours at
        // -6.
        for (var i = -1; i <= 1; i++) GameObject.Picture("ui/star", StarsX + i * StarStep, i == 0 ? 10 : -6, 46);
        GameObject.Term("LevelScreen/ExtraRound", TextX, 27, TextWidth, 34, 27, "Pink");
        GameObject.Term("LevelScreen/ExtraBrings", TextX, -15, TextWidth, 46, 20);
        coins = GameObject.Icon("ui/reward/coin", RewardX, 0, 46, 46);
        // Holds both picture and number, so that one SetActive in Show hides or shows them
        // together.
        gems = GameObject.Area("Gems", RewardX, -24, 0, 0);
        gems.Icon("ui/reward/gem", -12, 0, 34, 34);
        number = gems.Text("", 16, 0, 26, 30, 24, "Brown");
    }
}
