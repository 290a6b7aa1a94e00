namespace Talmoria;

/// <summary>The bubble in which a guest shows the order.</summary>
public sealed partial class StatusObject : Component
{
    /// <summary>For each place where a served dish flies to.</summary>
    public Image[] LstImgProduct = [];

    /// <summary>For each place what holds the picture of its dish.</summary>
    public GameObject[] _parentDish = [];

    public HeartTimeLest? TimeLest;
}
