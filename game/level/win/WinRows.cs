namespace Talmoria;

/// <summary>Where the coins of a win come from: dishes, combos and tips.</summary>
public sealed class WinRows : Component
{
    private const float Width = 172;

    public WinNumber Combos { get; private set; } = null!;

    public WinNumber Tips { get; private set; } = null!;

    public WinNumber Dishes { get; private set; } = null!;

    public WinNumber[] All => [Combos, Tips, Dishes];

    public static WinRows AddTo(GameObject panel, float y) => panel.Area("Rows", 0, y, 0, 0).Add<WinRows>(static rows =>
    {
        rows.GameObject.Add<HorizontalGroup>();
        rows.Dishes = rows.AddRow(GoalLine.Dishes, "Result/Dishes");
        rows.Combos = rows.AddRow("ui/star", "Gameplay/Combo");
        rows.Tips = rows.AddRow(RewardPictures.Of(BoosterId.DoubleCoins), "Result/Tips");
    });

    /// <summary>A row without coins would only look like a reproach, and dishes alone are all the coins anyway.</summary>
    public void Prepare()
    {
        Dishes.Prepare(GameSetting.Coins_Combo > 0 || GameSetting.Coins_Tip > 0, GameSetting.Coin_New_DW);
        Combos.Prepare(GameSetting.Coins_Combo > 0, GameSetting.Coins_Combo);
        Tips.Prepare(GameSetting.Coins_Tip > 0, GameSetting.Coins_Tip);
    }

    /// <summary>All of them come together and leave no hole.</summary>
    public void Reveal(float pace)
    {
        Dishes.Set(Dishes.Value);
        Dishes.Pop(pace);
        foreach (var row in new[] { Combos, Tips }) row.Pop(pace, () => row.CountTo(row.Value));
    }

    /// <summary>Combos and tips are added to the coins of the dishes.</summary>
    public void AddTo(WinNumber coins, Action done)
    {
        Add(Combos, GameSetting.Current_Coins - GameSetting.Coins_Tip, () => Add(Tips, GameSetting.Current_Coins, done));

        void Add(WinNumber row, int sum, Action next)
        {
            if (row.Value > 0) row.Sound();
            coins.CountTo(sum, next);
        }
    }

    /// <summary>Adds the coins of a video.</summary>
    public void AddCoins(int coins) => Dishes.CountTo(Dishes.Value += coins);

    private WinNumber AddRow(string picture, string term)
    {
        var row = GameObject.Area("Row", 0, 0, Width, 50);
        var icon = row.Icon(picture, -48, 0, 48, 48);
        row.Term(term, 30, 15, 104, 24, 18, "Ink", HorizontalAlign.Left);
        return WinNumber.AddTo(row, icon, row.Text("0", 30, -12, 104, 32, 25, "Brown", HorizontalAlign.Left), "+");
    }
}
