/*
 * Builds the win screen as a template and fits it to the screen's width. Build adds the layers
 * from back to front, with the board and its contents in BuildBoard and the cannons last. It ends
 * by hiding what appears only in its turn, which needs the panel, the ribbon and the cannons to
 * exist. The presenting code then works through the fields that are filled here.
 */
namespace Talmoria;

public sealed partial class GameWin
{
    /// <summary>The middle of the board, its stars and its banner.</summary>
    internal const int BoardX = 175;

    private const float BoardWidth = 640;
    private const float BoardHeight = 394;
    private const float BoardTop = 45;

    /// <summary>All that tells of the win; it leaves in one piece.</summary>
    private GameObject results = null!;

    /// <summary>
    /// Carries the results and the flying coins and gems, so Fit scales them together.
    /// </summary>
    private GameObject board = null!;
    /// <summary>
    /// Unrolls when the results are shown; the banner and stars are outside it.
    /// </summary>
    private GameObject panel = null!;

    /// <summary>Shoot from the lower corners.</summary>
    public GameObject canon = null!;

    /// <summary>It falls behind the cook and the board, whose faces and numbers stay clear.</summary>
    private Effect rain = null!;

    private WinLights lights = null!;
    private WinCurtains curtains = null!;
    private WinParty party = null!;
    private WinBanner banner = null!;
    private WinStars stars = null!;
    private WinCells cells = null!;
    private WinRows rows = null!;
    private WaysOn ways = null!;
    private WinFlyer flyingCoins = null!;
    private WinFlyer flyingGems = null!;

    [Template("UI/Gameplay/GameWin")]
    private static GameObject Build()
    {
        Bundles.Load("characters");
        var root = new GameObject("GameWin");
        root.Stretch();
        return root.Add<GameWin>(static win =>
        {
            var root = win.GameObject;
            root.Backdrop().GameObject.Add<Dimmer>();
            win.lights = WinLights.AddTo(root);
            win.curtains = WinCurtains.AddTo(root);
            win.rain = root.Area("Rain", 0, 0, 0, 0).Still("confetti_rain");
            win.party = WinParty.AddTo(root);
            win.BuildBoard(root);
            win.BuildCannons(root);
            win.SEtBackDefaul();
        }).GameObject;
    }

    private void BuildBoard(GameObject root)
    {
        board = root.Area("Board", 0, 0, 0, 0);
        results = board.Area("Results", 0, 0, 0, 0);
        panel = results.Area("Panel", BoardX, BoardTop, BoardWidth, BoardHeight);
        // The pivot is on the upper edge, so the panel unrolls downwards when ShowBoard scales its
        // height from 0 to 1.
        panel.Pivot = new Vector2(0.5f, 1);
        panel.Fill("ui/panel", 0, 0, BoardWidth, BoardHeight);
        // The ribbon must stay the direct parent of this text: it is hidden and shown through
        // txtLevel's parent.
        txtLevel = panel.Picture("stage/win_ribbon", 0, 151, 214).GameObject.Text("", 0, 3, 122, 26, 20, "Purple");
        cells = WinCells.AddTo(panel, 66);
        rows = WinRows.AddTo(panel, -26);
        ways = WaysOn.AddTo(panel, btnGameWin);
        // Coins from the video are added to the coin cell and to the rows, so that both numbers
        // keep agreeing.
        ways.DoubleCoins.Doubled = coins =>
        {
            cells.AddCoins(coins);
            rows.AddCoins(coins);
        };
        banner = WinBanner.AddTo(results);
        stars = WinStars.AddTo(results);
        // Children of the board and not of the results, so they do not fall with the results when
        // the stage is left.
        flyingCoins = WinFlyer.AddCoins(board);
        flyingGems = WinFlyer.AddGems(board);
    }

    private void BuildCannons(GameObject root)
    {
        party.Cannons = canon = root.Area("Cannons", 0, 0, 0, 0);
        canon.Stretch();
        foreach (var (side, x) in new[] { ("left", 0f), ("right", 1f) })
        {
            var cannon = canon.Area("Cannon", 0, 0, 0, 0);
            // X is 0 or 1 and Y is 0, which pins one cannon to each lower corner at any screen
            // size.
            cannon.Anchor = new Vector2(x, 0);
            cannon.Add<Effect>(paper => paper.DataName = $"confetti_cannon_{side}");
        }
    }

    // The light, the stage and the board get smaller on narrow screens.
    private void Fit()
    {
        // At 80% of the normal width the scale is 0.8; wider screens stay at 1.
        var scale = Math.Min(1, Screen.Size.X / Screen.NormalWidth);
        lights.GameObject.LocalScale = board.LocalScale = new Vector2(scale);
        party.Fit(scale);
    }
}
