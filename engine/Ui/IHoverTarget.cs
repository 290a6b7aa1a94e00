namespace Talmoria.Engine;

/// <summary>A component that shows when the mouse is over it.</summary>
internal interface IHoverTarget
{
    void Hover(bool isOver);
}
