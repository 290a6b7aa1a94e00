namespace Talmoria.Engine;

/// <summary>A component that answers the mouse wheel.</summary>
public interface IWheelTarget
{
    /// <summary>Offers notches of the wheel, upwards positive; false leaves them to the objects above.</summary>
    bool Scroll(float notches);
}
