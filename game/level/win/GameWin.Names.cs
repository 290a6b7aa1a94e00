namespace Talmoria;

// The names by which lessons and others know what is on the screen.
public sealed partial class GameWin
{
    public Rig AnimMC => party.AnimMC;
    public Rig animStarCongratulation => banner.animStarCongratulation;
    public GameObject effectParent => lights.effectParent;
    public GameObject effectPhaoHoa => lights.effectPhaoHoa;
    public Rig ParStarRange => stars.ParStarRange;
    public List<Effect> EffectStar => stars.EffectStar;

    /// <summary>The cells: coins, gems, card, key, pass points, tournament points, and season points when the bonus pass has some too.</summary>
    public List<CanvasGroup> Items => [.. cells.All.Select(static cell => cell.Fade)];
    public List<Label> txtCountItemTMP => [.. cells.All.Select(static cell => cell.Text)];
    public List<Effect> EffectItems => [.. cells.All.SelectMany(static cell => cell.Lights)];
    public Image imgCoins => cells.Coins.Icon;
    public Image imgEvent => cells.PassPoints.Icon;
    public GameObject boostx2 => cells.Badge.GameObject;

    /// <summary>The rows for combos, tips and dishes.</summary>
    public List<CanvasGroup> txtCombo_Tips => [.. rows.All.Select(static row => row.Fade)];
    public List<Label> txtCombo_tipTMP => [.. rows.All.Select(static row => row.Text)];

    public Button btnTaptpContinue => ways.Continue;
    public Button btnAdsX2Coin => ways.DoubleCoins.Button;
    public Button btnNextStar => ways.NextStar.Button;
    public Image imgCoinfly => flyingCoins.Icon;
    public Image imgGemfly => flyingGems.Icon;
    public List<Effect> lstLinecoinFly => flyingCoins.Lines;
    public List<Effect> lstLineGemfly => flyingGems.Lines;

    /// <summary>Shows the video that doubles the coins of the dishes.</summary>
    public void WatchAdsGamewin() => ways.Watch();
}
