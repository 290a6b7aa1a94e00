using System.Globalization;

namespace Talmoria.Engine.Tests;

public sealed class DrawingOrderTests : UiFixture
{
    private sealed class Mark : Graphic
    {
        public List<string> Drawn { get; set; } = null!;

        protected internal override void Draw(Painter painter) => Drawn.Add(string.Create(CultureInfo.InvariantCulture, $"{Name} {painter.GroupAlpha:0.##}"));
    }

    private readonly List<string> drawn = [];

    [Fact]
    public void TreeOrderIsKeptWithinTheSameLayerAndOrder()
    {
        var popup = Marked("popup");
        popup.Add<Sorting>().Layer = "Popup";
        Marked("icon", popup);
        Marked("high", popup).Add<Sorting>(sorting =>
        {
            sorting.Layer = "Popup";
            sorting.Order = 5;
        });
        Marked("label", popup);
        Marked("guest").Add<Sorting>().Layer = "Player4";
        Marked("shadow").Add<Sorting>().Order = -1;
        Marked("wall");
        Marked("hidden").SetActive(false);
        Marked("floor");

        Assert.Equal(["shadow 1", "wall 1", "floor 1", "guest 1", "popup 1", "icon 1", "label 1", "high 1"], Draw());
    }

    [Fact]
    public void GroupsFadeAllBelowThem()
    {
        var window = Marked("window");
        window.Add<CanvasGroup>().Alpha = 0.5f;
        var row = Marked("row", window);
        row.Add<CanvasGroup>().Alpha = 0.5f;
        Marked("cell", row);
        Marked("gone", window).Add<CanvasGroup>().Alpha = 0;
        Marked("beside");

        Assert.Equal(["window 0.5", "row 0.25", "cell 0.25", "beside 1"], Draw());
    }

    [Fact]
    public void NothingIsDrawnBelowWhatHidesIt()
    {
        Marked("map");
        var screen = Marked("screen");
        screen.Get<Mark>()!.HidesAllBelow = true;
        Marked("button", screen);
        Marked("lifted").Add<Sorting>().Layer = "Warning";
        Marked("lowered").Add<Sorting>().Order = -1;
        Assert.Equal(["screen 1", "button 1", "lifted 1"], Draw());

        screen.Add<CanvasGroup>().Alpha = 0.5f;
        Assert.Equal(["lowered 1", "map 1", "screen 0.5", "button 0.5", "lifted 1"], Draw());
    }

    [Fact]
    public void TapsGoToWhatIsDrawnLast()
    {
        Marked("lifted").Add<Sorting>().Layer = "Popup";
        Marked("later");
        Assert.Equal("lifted", HitTest.At(Vector2.Zero)?.Name);

        var cover = Box("cover", 0, 0, 1280, 720);
        cover.Add<Sorting>().Layer = "Tutorial";
        cover.Add<Cover>().Holes.Add(new Hole(Vector2.Zero, new Vector2(40, 20)));
        Assert.Equal("lifted", HitTest.At(new Vector2(30, 10))?.Name);
        Assert.Equal("cover", HitTest.At(new Vector2(30, 19))?.Name);

        cover.Add<CanvasGroup>().TakesTaps = false;
        Assert.Equal("lifted", HitTest.At(new Vector2(30, 19))?.Name);
    }

    [Fact]
    public void AnIrisCutsItsOpeningIntoAllOfItsObjectAndIntoNothingElse()
    {
        Box("behind", 0, 0, 1280, 720).Add<Image>();
        var cover = Box("cover", 0, 0, 1280, 720);
        var iris = cover.Add<Iris>();
        cover.Add<Image>();
        Box("title", 0, 0, 100, 100, cover).Add<Image>();
        Box("above", 0, 0, 100, 100).Add<Image>();
        var painter = new Painter();

        DrawFrame(painter);
        Assert.All(painter.Batches.ToArray(), static batch => Assert.Equal(Painter.MaskUse.None, batch.MaskUse));

        iris.Radius = 100;
        DrawFrame(painter);
        Assert.Equal([Painter.MaskUse.None, Painter.MaskUse.Mark, Painter.MaskUse.Outside, Painter.MaskUse.None], painter.Batches.ToArray().Select(static batch => batch.MaskUse));
    }

    [Fact]
    public void DrawingAtRestAllocatesNothing()
    {
        for (var i = 0; i < 50; i++)
        {
            var cell = Box($"cell{i}", i, 0, 100, 100);
            cell.Add<Image>();
            cell.Add<Clip>();
            Box("inner", 0, 0, 10, 10, cell).Add<Sorting>().Order = -i;
        }
        var painter = new Painter();
        // What is compiled meanwhile may count once.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++) DrawFrame(painter);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
    }

    private static void DrawFrame(Painter painter)
    {
        painter.Begin();
        Renderer.Draw(painter);
    }

    private List<string> Draw()
    {
        drawn.Clear();
        DrawFrame(new Painter());
        return drawn;
    }

    private GameObject Marked(string name, GameObject? parent = null)
    {
        var box = Box(name, 0, 0, 100, 100, parent);
        box.Add<Mark>(mark => mark.Drawn = drawn);
        return box;
    }
}
