namespace Talmoria;

/// <summary>A button that arrives in its own way.</summary>
public sealed class ButtonEF : ElementEF
{
    public GameObject? Btn { get; set; }

    internal override GameObject? Element => Btn;
}
