namespace Talmoria;

/// <summary>An element with a press area that arrives in its own way.</summary>
public sealed class ButtonTrigerEF : ElementEF
{
    public GameObject? BtnEvenTriger { get; set; }

    internal override GameObject? Element => BtnEvenTriger;
}
