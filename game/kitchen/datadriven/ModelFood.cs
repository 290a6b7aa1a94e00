namespace Talmoria;

/// <summary>A layer of a dish that looks as its upgrade item does.</summary>
public sealed class ModelFood : Component
{
    /// <summary>How the names of its pictures begin; the level follows.</summary>
    public string name = "";

    public Image Image = null!;
    public int indexUpgrade;

    /// <summary>Its size in orders, beside the picture's own.</summary>
    public float scale = 1;
}
