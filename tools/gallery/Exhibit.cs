namespace Talmoria.Gallery;

/// <summary>Something that can be looked at or listened to.</summary>
internal abstract class Exhibit(string kind, string name)
{
    public string Kind { get; } = kind;

    public string Name { get; } = name;

    /// <summary>The scene in which it is shown.</summary>
    public virtual string Scene => GalleryScene.Name;

    /// <summary>What it can do or how it can look, the first one being shown at the beginning; found out when it is asked for.</summary>
    public virtual IReadOnlyList<string> States => [];

    /// <summary>Whether it can be shown so.</summary>
    public virtual bool Has(string state) => States.Contains(state);

    /// <summary>Makes ready what a scene finds when it is built.</summary>
    public virtual void Prepare(string? state) { }

    /// <summary>Puts it onto the stage of the present scene, or into its popup layer.</summary>
    public abstract void Show(GameObject stage, GameObject popups, string? state);
}
