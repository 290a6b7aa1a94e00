namespace Talmoria.Engine.Tests;

public sealed class CloneTests : IDisposable
{
    private sealed class Row : Component
    {
        public GameObject? Icon;
        public Row? Self;
        public GameObject? Shop;
        public List<GameObject> Parts = [];
        public int[] Prices = [];
        public Action? Tapped;
        public int Taps;

        public void Count() => Taps++;
    }

    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void References_inside_a_copy_lead_to_the_copies()
    {
        var shop = Scenes.Current.Add("shop");
        var template = new GameObject("row", shop) { AnchoredPosition = new Vector2(3, 4), LocalScale = new Vector2(2) };
        template.SetActive(false);
        var icon = new GameObject("icon", template);
        var others = 0;
        var row = template.Add<Row>();
        (row.Icon, row.Self, row.Shop, row.Parts, row.Prices) = (icon, row, shop, [icon, shop], [1, 2]);
        row.Tapped += row.Count;
        row.Tapped += () => others++;
        Listen(row, icon);

        var copy = template.Clone(shop).Get<Row>()!;
        copy.Prices[0] = 9;
        copy.Parts.Clear();
        copy.Tapped!();

        Assert.Equal(
            ("row(Clone)", new Vector2(3, 4), new Vector2(2), false),
            (copy.Name, copy.GameObject.AnchoredPosition, copy.GameObject.LocalScale, copy.GameObject.ActiveSelf));
        Assert.Same(copy.GameObject.Children[0], copy.Icon);
        Assert.Same(copy, copy.Self);
        Assert.Same(shop, copy.Shop);
        Assert.Equal((1, 2), (row.Prices[0], row.Parts.Count));
        Assert.Equal((0, 11, 1), (row.Taps, copy.Taps, others));
        Assert.Equal(("icon", "tapped"), (icon.Name, copy.Icon!.Name));
    }

    private static void Listen(Row row, GameObject icon) => row.Tapped += () =>
    {
        row.Taps += 10;
        icon.Name = "tapped";
    };
}
