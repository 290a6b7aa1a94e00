namespace Talmoria.Engine;

/// <summary>Lifts an object, and all below it, out of the order of the tree into a sorting layer.</summary>
public sealed class Sorting : Component
{
    /// <summary>The layers from back to front.</summary>
    public static readonly IReadOnlyList<string> Layers = ["Default", "Player1", "Player4", "TableBottom", "TableTop", "Popup", "Tutorial"];

    private string layer = Layers[0];

    /// <summary>The name of the layer; an unknown one counts as "Default".</summary>
    public string Layer
    {
        get => layer;
        set
        {
            layer = value;
            LayerNumber = Math.Max(0, Layers.ToList().IndexOf(value));
        }
    }

    /// <summary>The order within the layer; higher is nearer.</summary>
    public int Order { get; set; }

    internal int LayerNumber { get; private set; }
}
