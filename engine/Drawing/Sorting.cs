namespace Talmoria.Engine;

/// <summary>Lifts an object, and all below it, out of the order of the tree into a sorting layer.</summary>
public sealed class Sorting : Component
{
    private static readonly string[] Layers = ["Default", "Player1", "Player4", "TableBottom", "TableTop", "Popup", "Warning", "Tutorial"];

    private string layer = Layers[0];

    /// <summary>The name of the layer, from back to front one of "Default", "Player1", "Player4", "TableBottom", "TableTop", "Popup", "Warning" and "Tutorial".</summary>
    public string Layer
    {
        get => layer;
        set
        {
            layer = value;
            LayerNumber = Array.IndexOf(Layers, value);
            if (LayerNumber >= 0) return;
            Log.Error($"there is no sorting layer \"{value}\"");
            LayerNumber = 0;
        }
    }

    /// <summary>The order within the layer; higher is nearer.</summary>
    public int Order { get; set; }

    internal int LayerNumber { get; private set; }
}
