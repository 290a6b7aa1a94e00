namespace Talmoria;

/// <summary>A page or panel that arrives in its own way.</summary>
public sealed class GameObjectEF : ElementEF
{
    public GameObject? page { get; set; }

    internal override GameObject? Element => page;
}
