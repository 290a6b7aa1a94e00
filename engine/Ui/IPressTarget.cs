namespace Talmoria.Engine;

/// <summary>A component that answers presses on its object and on everything below it that doesn't answer itself.</summary>
public interface IPressTarget
{
    /// <summary>Whether a press does something here, and isn't only caught or felt.</summary>
    bool Answers => true;

    /// <summary>The pointer went down here.</summary>
    void PointerDown(Vector2 point);

    /// <summary>The pointer that went down here came up; a click if it did so on the same object without a drag.</summary>
    void PointerUp(Vector2 point, bool isClick);
}
