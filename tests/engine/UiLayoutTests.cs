namespace Talmoria.Engine.Tests;

public sealed class UiLayoutTests : UiFixture
{
    [Fact]
    public void RowsAreArrangedOnlyWhenOrderActivityOrSizeChanges()
    {
        var list = Box("List", 0, 0, 200, 300);
        var rows = Enumerable.Range(0, 3).Select(i => Box($"Row{i}", 0, 0, 100, 40, list)).ToArray();
        list.Add<VerticalGroup>(group =>
        {
            group.Alignment = new Vector2(0.5f, 1);
            group.Padding = new Margins(0, 10, 0, 0);
            group.Spacing = new Vector2(0, 5);
        });
        Step();
        Assert.Equal([120, 75, 30], rows.Select(row => row.LocalPosition.Y));

        rows[1].LocalPosition = new Vector2(-700, 75);
        Step(3);
        Assert.Equal(-700, rows[1].LocalPosition.X);

        rows[1].Index = 2;
        Step();
        Assert.Equal([120, 30, 75], rows.Select(row => row.LocalPosition.Y));
        Assert.Equal(0, rows[1].LocalPosition.X);

        rows[0].SetActive(false);
        Step();
        Assert.Equal([75, 120], rows.Skip(1).Select(row => row.LocalPosition.Y));
    }

    [Fact]
    public void NestedGroupsAgreeWithinOneFrame()
    {
        var page = Box("Page", 0, 0, 400, 0);
        page.Add<VerticalGroup>().Spacing = new Vector2(0, 10);
        page.Add<SizeFitter>();
        var grid = Box("Grid", 0, 0, 320, 0, page);
        grid.Add<GridGroup>().CellSize = new Vector2(100, 50);
        grid.Add<SizeFitter>();
        for (var i = 0; i < 7; i++) Box($"Cell{i}", 0, 0, 1, 1, grid);
        var foot = Box("Foot", 0, 0, 400, 40, page);
        Step();
        Assert.Equal(150, grid.Size.Y);
        Assert.Equal(200, page.Size.Y);
        Assert.Equal(-80, foot.LocalPosition.Y);
        Assert.Equal(new Vector2(-100, -50), grid.Children[6].LocalPosition);

        Box("Cell7", 0, 0, 1, 1, grid);
        Box("Cell8", 0, 0, 1, 1, grid);
        Box("Cell9", 0, 0, 1, 1, grid);
        Step();
        Assert.Equal(250, page.Size.Y);
    }

    [Fact]
    public void LongListUsesFewRowsAndKeepsItsPlace()
    {
        var list = MakeList(out var filled);
        list.Begin(5000, Provide);
        Step();
        Assert.InRange(list.View.Content.Children.Count, 3, 8);

        list.MoveTo(2500);
        Step();
        Assert.Equal(150, TopOf(list, 2500), 2);
        Assert.Null(list.ShownAt(0));

        list.SetCount(9000);
        Step(3);
        Assert.Equal(150, TopOf(list, 2500), 2);

        // The rows above turn out to be of other heights than assumed; what is in sight must not jump.
        for (var i = 0; i < 20; i++)
        {
            var before = list.View.Offset.Y;
            var first = Enumerable.Range(0, 9000).First(index => list.ShownAt(index) != null && TopOf(list, index) <= 150);
            var top = TopOf(list, first);
            list.View.Offset = new Vector2(0, before - 30);
            Step();
            Assert.Equal(top - 30, TopOf(list, first), 1);
        }

        list.MoveTo(8999);
        Step(2);
        var last = list.ShownAt(8999)!;
        Assert.Equal(-150, list.GameObject.ToLocal(last.ToCanvas(new Vector2(0, last.Rect.Y))).Y, 1);
        Assert.True(list.View.Content.Children.Count <= 16);

        list.SetCount(1);
        Step(2);
        Assert.Equal(150, TopOf(list, 0), 1);
        Assert.Single(list.View.Content.Children, row => row.ActiveSelf);

        GameObject? Provide(int index)
        {
            var row = list.Take(index % 3 == 0 ? "Test/HighRow" : "Test/Row");
            filled.Add(index);
            return row;
        }
    }

    [Fact]
    public void SlowScrollingAsksForEachRowOnce()
    {
        var list = MakeList(out var filled);
        list.Spacing = 12;
        list.Begin(50, index =>
        {
            filled.Add(index);
            return list.Take("Test/Row");
        });
        for (var y = 0; y < 600; y += 2)
        {
            list.View.JumpTo(new Vector2(0, y));
            Step();
        }
        Assert.Equal(filled.Distinct(), filled);
    }

    [Fact]
    public void RowWithoutTemplateLeavesAGap()
    {
        var list = MakeList(out _);
        list.Begin(5, index => index == 1 ? null : list.Take("Test/Row"));
        Step(2);
        Assert.Equal(150, TopOf(list, 0), 2);
        Assert.Equal(90, TopOf(list, 2), 2);
    }

    [Template("Test/Row")]
    private static GameObject Row() => new("Row") { Size = new Vector2(200, 60) };

    [Template("Test/HighRow")]
    private static GameObject HighRow() => new("HighRow") { Size = new Vector2(200, 145) };

    private static RecyclingList MakeList(out List<int> filled)
    {
        filled = [];
        return Box("List", 0, 0, 200, 300).Add<RecyclingList>();
    }

    private static float TopOf(RecyclingList list, int index)
    {
        var row = list.ShownAt(index)!;
        return list.GameObject.ToLocal(row.ToCanvas(new Vector2(0, row.Rect.Top))).Y;
    }
}
