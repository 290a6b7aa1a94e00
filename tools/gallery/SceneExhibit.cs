namespace Talmoria.Gallery;

/// <summary>A whole scene; it builds itself.</summary>
internal class SceneExhibit(string name) : Exhibit("scene", name)
{
    public override string Scene => Name;

    public override void Show(GameObject stage, GameObject popups, string? state) { }
}
