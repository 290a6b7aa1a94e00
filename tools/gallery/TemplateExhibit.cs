using System.Reflection;

namespace Talmoria.Gallery;

/// <summary>A popup, screen or other thing that the game makes by its path.</summary>
internal sealed class TemplateExhibit : Exhibit
{
    private readonly Dictionary<string, MethodInfo> examples;

    public TemplateExhibit(string path) : base("template", path)
    {
        examples = GameAssemblies.Marked<ExampleAttribute>().Where(example => example.Mark.Path == path).ToDictionary(example => example.Mark.State, example => example.Method);
        States = [.. examples.Keys];
    }

    public override IReadOnlyList<string> States { get; }

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        stage.Fill("kitchen/room_res1", 0, 0, Math.Max(Screen.NormalWidth, stage.Size.X), Screen.Height);
        stage.Fill("kitchen/counter_res1", 0, -207, Math.Max(Screen.NormalWidth, stage.Size.X), 333);
        if (Templates.Create(Name, popups) is not { } shown) return;
        if (examples.GetValueOrDefault(state ?? "") is { } example) example.Invoke(null, [shown]);
        shown.SetActive(true);
    }
}
