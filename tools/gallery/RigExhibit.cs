namespace Talmoria.Gallery;

/// <summary>A figure with its animations.</summary>
internal sealed class RigExhibit(string name) : Exhibit("rig", name)
{
    public override IReadOnlyList<string> States => [.. Rigs.Get(Name).Animations];

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        var figure = new GameObject(Name, stage) { AnchoredPosition = new Vector2(0, -stage.Size.Y * 0.42f), LocalScale = new Vector2(0.8f) };
        figure.Add<Rig>(rig =>
        {
            rig.DataName = Name;
            rig.StartingAnimation = state ?? "";
        });
        figure.Add<ControCam>();
    }
}
