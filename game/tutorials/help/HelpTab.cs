namespace Talmoria;

/// <summary>A page of the help: short rules, and on one page what combos bring.</summary>
public sealed class HelpTab : Component
{
    private const float LineWidth = 728;
    private const float LineHeight = 82;
    private const float LineStep = 92;
    private const float TextSize = 24;
    private const float ComboStep = 118;
    private const float ComboY = -92;
    private const int FirstCombo = 3;

    /// <summary>Whether this is the page about combos.</summary>
    public bool isTabCombos { get; private set; }

    /// <summary>The coins of the combos of three to eight dishes.</summary>
    public Label[] TextmeshCoinCombo { get; private set; } = [];

    /// <summary>A page with a line for each rule.</summary>
    public static HelpTab Create(GameObject sheet, (string Icon, string Term)[] lines)
    {
        var page = sheet.Area("Page", 0, 0, 1, 1);
        for (var i = 0; i < lines.Length; i++) page.Row(lines[i].Icon, "", 0, (1.5f - i) * LineStep, LineWidth, LineHeight).Bind(lines[i].Term).Size = TextSize;
        return page.Add<HelpTab>();
    }

    /// <summary>Adds the combos below the rules.</summary>
    public void AddCombos()
    {
        isTabCombos = true;
        TextmeshCoinCombo = [.. Enumerable.Range(0, 6).Select(AddCombo)];
    }

    /// <summary>Shows the coins that the combos bring now.</summary>
    public void UpdateUI()
    {
        if (!isTabCombos) return;
        int[] coins = [GameSetting.CoinCombo3, GameSetting.CoinCombo4, GameSetting.CoinCombo5, GameSetting.CoinCombo6, GameSetting.CoinCombo7, GameSetting.CoinCombo8];
        for (var i = 0; i < coins.Length; i++) TextmeshCoinCombo[i].Text = $"+{coins[i]}";
    }

    protected override void OnEnable() => UpdateUI();

    private Label AddCombo(int number)
    {
        var place = GameObject.Area("Combo", (number - 2.5f) * ComboStep, ComboY, 0, 0);
        place.Icon($"ui/level/combo_{FirstCombo + number}", 0, 16, 104, 104);
        place.Text($"x{FirstCombo + number}", 0, 16, 60, 40, 24, "Plum");
        return place.Text("", 0, -62, ComboStep, 40, 28, "Brown");
    }
}
