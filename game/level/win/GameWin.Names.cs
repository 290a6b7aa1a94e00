namespace Talmoria;

// The names by which lessons and others know what is on the screen.
public sealed partial class GameWin
{
    public Rig AnimMC => Party.AnimMC;
    public Rig animStarCongratulation => Banner.animStarCongratulation;
    public GameObject effectParent => Lights.effectParent;
    public GameObject effectPhaoHoa => Lights.effectPhaoHoa;
    public Rig ParStarRange => Stars.ParStarRange;
    public List<Effect> EffectStar => Stars.EffectStar;

    /// <summary>The cells: coins, gems, card, key, pass points, tournament points, and season points when the bonus pass has some too.</summary>
    public List<CanvasGroup> Items => [.. Cells.All.Select(static cell => cell.Fade)];
    public List<Label> txtCountItemTMP => [.. Cells.All.Select(static cell => cell.Text)];
    public List<Effect> EffectItems => [.. Cells.All.SelectMany(static cell => cell.Lights)];
    public Image imgCoins => Cells.Coins.Icon;
    public Image imgEvent => Cells.PassPoints.Icon;
    public GameObject boostx2 => Cells.Badge.GameObject;

    /// <summary>The rows for combos, tips and dishes.</summary>
    public List<CanvasGroup> txtCombo_Tips => [.. Rows.All.Select(static row => row.Fade)];
    public List<Label> txtCombo_tipTMP => [.. Rows.All.Select(static row => row.Text)];

    public Button btnAdsX2Coin => DoubleCoins.Button;
    public Button btnNextStar => NextStar.Button;
    public Image imgCoinfly => FlyingCoins.Icon;
    public Image imgGemfly => FlyingGems.Icon;
    public List<Effect> lstLinecoinFly => FlyingCoins.Lines;
    public List<Effect> lstLineGemfly => FlyingGems.Lines;
}
