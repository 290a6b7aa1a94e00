/*
 * Runs the gallery's controls: a filtered list of exhibits at the left and a strip of state
 * buttons at the bottom. Open builds both under one root and only then chooses the first exhibit,
 * because Choose needs the finished list and strip. Clicks on rows and states, the arrow keys and
 * Space end in Choose, which starts the exhibit through Show.Begin and repaints rows and buttons.
 * Filter replaces the listed exhibits, and RowAt turns an index of that list into a row.
 */
namespace Talmoria.Gallery;

/// <summary>The list at the left with its filter, and the buttons for the states of what is shown.</summary>
internal sealed class GalleryPanel : Component
{
    public const float Width = 330;

    private const float Margin = 12;
    private const float FilterHeight = 34;

    private static readonly Color Dark = Color.Parse("#2B1B33");

    private Catalogue catalogue = null!;
    private RecyclingList list = null!;
    private GameObject states = null!;
    private List<Exhibit> listed = [];
    private Exhibit? shown;
    /// <summary>
    /// The state last chosen, kept so that Space can begin the same one again. It is null when the
    /// exhibit offers no state and none was asked for.
    /// </summary>
    private string? state;

    /// <summary>Puts the panel above all scenes and shows a first exhibit.</summary>
    public static void Open(Catalogue catalogue, Exhibit? first, string? firstState)
    {
        var root = new GameObject("GalleryPanel");
        root.Stretch();
        root.Add<Sorting>(sorting =>
        {
            sorting.Layer = "Tutorial";
            sorting.Order = int.MaxValue;
        });
        root.Add<GalleryPanel>(panel =>
        {
            panel.catalogue = catalogue;
            panel.BuildList(root);
            panel.states = panel.BuildStates(root);
        });
        Scenes.Kept.Add(root);
        root.Get<GalleryPanel>()!.Choose(first ?? catalogue.All[0], firstState);
    }

    protected override void OnStart() => Filter("");

    protected override void OnFrame()
    {
        if (Keys.IsPressed(Key.Tab))
        {
            // Flips the list and the strip but not the root that carries this component, so a
            // second Tab brings them back.
            foreach (var part in GameObject.Children) part.SetActive(!part.ActiveSelf);
        }
        if (Keys.IsPressed(Key.F2)) NextLanguage();
        if (Keys.IsStruck(Key.Down)) Step(1);
        if (Keys.IsStruck(Key.Up)) Step(-1);
        if (Keys.IsPressed(Key.Space) && shown != null) Choose(shown, state);
    }

    private static void NextLanguage()
    {
        var languages = Localization.Languages;
        // The remainder leads from the last language back to the first. A current language missing
        // from the list gives -1 + 1 = 0, also the first.
        LanguageChoice.Choose(languages[(languages.ToList().IndexOf(Localization.CurrentLanguage) + 1) % languages.Count]);
    }

    private void Step(int by)
    {
        // An exhibit hidden by the filter has index -1: Down then goes to row 0, while Up gives -2
        // and does nothing. A step past either end is dropped too.
        var next = listed.IndexOf(shown!) + by;
        if (next < 0 || next >= listed.Count) return;
        Choose(listed[next], null);
        if (list.ShownAt(next) == null) list.MoveTo(next, list.GameObject.Size.Y / 2);
    }

    private void Choose(Exhibit exhibit, string? newState)
    {
        // Set before the rows are refreshed, because RowAt compares with it to mark the chosen
        // row.
        shown = exhibit;
        state = newState ?? exhibit.States.FirstOrDefault();
        Show.Begin(exhibit, state, Width);
        list.RefreshRows();
        states.DestroyChildren();
        foreach (var name in exhibit.States)
        {
            var button = Templates.Create(GalleryRow.Template, states)!;
            // A state that is not among the offered ones, such as a map level that is accepted but
            // not listed, still begins but marks no button.
            button.Get<GalleryRow>()!.Fill(name, name == state, () => Choose(exhibit, name));
            button.SetActive(true);
        }
        Console.WriteLine($"{exhibit.Kind} {exhibit.Name}");
    }

    private void Filter(string words)
    {
        // Each word has to occur somewhere in kind and name together, in any order and case.
        // Without words the test holds for everything, so the whole catalogue is listed.
        var wanted = words.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        listed = [.. catalogue.All.Where(exhibit => wanted.All(word => $"{exhibit.Kind} {exhibit.Name}".Contains(word, StringComparison.OrdinalIgnoreCase)))];
        list.Begin(listed.Count, RowAt);
    }

    private GameObject? RowAt(int index)
    {
        var exhibit = listed[index];
        var row = list.Take(GalleryRow.Template);
        // The click holds the exhibit and not the index, which a later filter may give to another.
        // If the list hands out no row, nothing is filled and null is returned.
        row?.Get<GalleryRow>()!.Fill($"<color=#C9A9D6>{exhibit.Kind}</color>  {exhibit.Name}", exhibit == shown, () => Choose(exhibit, null));
        return row;
    }

    private void BuildList(GameObject root)
    {
        var side = new GameObject("Side", root) { AnchorMin = Vector2.Zero, AnchorMax = new Vector2(0, 1), Pivot = new Vector2(0, 0.5f), SizeDelta = new Vector2(Width, 0) };
        side.Add<Image>(image => image.Color = Dark);
        var field = new GameObject("Filter", side)
        {
            AnchorMin = new Vector2(0, 1),
            AnchorMax = Vector2.One,
            Pivot = new Vector2(0.5f, 1),
            SizeDelta = new Vector2(-2 * Margin, FilterHeight),
            AnchoredPosition = new Vector2(0, -Margin),
        };
        field.Add<Image>(image => image.Color = Color.White);
        var input = Text(field, "Text", "");
        var hint = Text(field, "Hint", "Filter: words in any order");
        hint.Alpha = 0.5f;
        field.Add<InputField>(filter =>
        {
            filter.Label = input;
            filter.Placeholder = hint.GameObject;
            filter.Changed = Filter;
        });
        var rows = new GameObject("List", side);
        rows.Stretch(Margin);
        // The height shrinks by 34 + 12 = 46 and the centre drops by half of that, 23, so the room
        // is gained at the top, where the filter lies.
        rows.SizeDelta -= new Vector2(0, FilterHeight + Margin);
        rows.AnchoredPosition = new Vector2(0, -(FilterHeight + Margin) / 2);
        rows.Add<Clip>();
        list = rows.Add<RecyclingList>(view =>
        {
            view.Spacing = 2;
            view.RowHeight = 26;
        });
    }

    private static Label Text(GameObject field, string name, string text)
    {
        var line = new GameObject(name, field);
        line.Stretch();
        line.SizeDelta = new Vector2(-20, 0);
        return line.Add<Label>(label =>
        {
            label.Text = text;
            label.Style = "Ink";
            label.Size = 18;
            label.Align = HorizontalAlign.Left;
            label.TakesTaps = false;
        });
    }

    private GameObject BuildStates(GameObject root)
    {
        // Narrower than the root by the list's 330 and shifted right by 165, so the strip starts
        // where the list ends.
        var strip = new GameObject("States", root)
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = new Vector2(1, 0),
            Pivot = new Vector2(0.5f, 0),
            SizeDelta = new Vector2(-Width, 0),
            AnchoredPosition = new Vector2(Width / 2, 0),
        };
        strip.Add<Image>(image => image.Color = Dark);
        strip.Add<GridGroup>(grid =>
        {
            grid.CellSize = new Vector2(150, 28);
            grid.Spacing = new Vector2(6, 6);
            grid.Padding = new Margins(6, 6, 6, 6);
        });
        strip.Add<SizeFitter>();
        return strip;
    }
}
