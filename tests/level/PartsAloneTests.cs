using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Parts of the bar above a level and of the win screen, without either.</summary>
public sealed class PartsAloneTests : LevelFixture
{
    private readonly GameObject place;

    public PartsAloneTests()
    {
        AnyContent.Use();
        ConnectDB.LoadCoinCombo();
        place = Scenes.Current.Add("Place");
    }

    [Fact]
    public void A_combo_tells_what_it_earns_and_ends_when_its_time_is_over()
    {
        var (earned, longest) = (0, 0);
        var combo = Combo.AddTo(place, place);
        (combo.timeCombo, combo.Earned, combo.Completed) = (2, coins => earned += coins, () => longest++);
        var guest = new GameObject("Guest").Add<CustomerObject>();
        for (var dish = 0; dish < 10; dish++) combo.Serve(guest, default);
        Assert.Equal((Combo.CoinsOfAll(Combo.Longest), 1, 2), (earned, longest, combo.CountCombo));
        for (var time = 0f; time < 2.1f; time += Clock.Delta)
        {
            Game.Step();
            combo.Run();
        }
        Assert.Equal((false, 0), (combo.isCombo, combo.CountCombo));
    }

    [Theory]
    [InlineData(0, 260, 130)]
    [InlineData(0, 300, 150)]
    [InlineData(100, 200, 0)]
    public void A_tip_stands_on_the_right_where_there_is_room_and_else_below_the_board(float from, float to, float x)
    {
        var tip = TipBubble.AddTo(place);
        tip.Place((from, to), default);
        tip.Tell("ui/star", "Quick dishes earn extra coins!");
        Game.Step();
        Assert.Equal((x, true), (place.Children[0].AnchoredPosition.X, tip.IsOnRight));
        Game.Run(5);
        Assert.Null(tip.Text);
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 10)]
    [InlineData(false, 0.5)]
    [InlineData(false, 1.1)]
    [InlineData(true, 2)]
    public void All_that_was_won_adds_up_however_early_the_player_goes_on(bool isDoubled, double patience)
    {
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW, GameSetting.Coins_Combo, GameSetting.Coins_Tip) = (130, 100, 20, 10);
        (GameSetting.Bonus3Star, GameSetting.isDoubleCoin) = (2, isDoubled);
        var (cells, rows, isDone) = (WinCells.AddTo(place, 0), WinRows.AddTo(place, 0), false);
        cells.Prepare(3);
        rows.Prepare();
        rows.Reveal(1);
        cells.Reveal(1, () => rows.AddTo(cells.Coins, () => isDone = true));
        Game.Run(patience);
        Assert.Equal(patience > 5, isDone);
        if (!isDone) foreach (var number in cells.All.Concat(rows.All)) number.Finish();
        Game.Run(5);
        Assert.Equal(("130", "2", "+20", "+10", "+100"), (cells.Coins.Text.Text, cells.Gems.Text.Text, rows.Combos.Text.Text, rows.Tips.Text.Text, rows.Dishes.Text.Text));
        Assert.All(cells.All.Concat(rows.All).Where(static number => number.IsShown), static number => Assert.Equal((1, 1), (number.Fade.Alpha, number.GameObject.LocalScale.X)));
    }
}
