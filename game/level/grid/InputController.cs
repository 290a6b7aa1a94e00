namespace Talmoria;

/// <summary>Finds the place of the grid that was tapped.</summary>
public sealed class InputController : Component
{
    /// <summary>The canvas in whose space the tap is told.</summary>
    public GameObject MyCanvas = null!;

    /// <summary>Where the last tap was.</summary>
    public Vector2 LocalCusor { get; private set; }

    /// <summary>The number of the place that was tapped last; -1 for none.</summary>
    public int Tapped { get; private set; } = -1;

    public void GetPositionTouchLocal(Vector2 point) => LocalCusor = MyCanvas.ToLocal(point);

    public int ConvertPositionCanvasToPostionNode() => Tapped = Array.FindIndex(Map.Instance.LstNodePostion, node =>
        Math.Abs(node.X - LocalCusor.X) < Common.sizeWidth / 2 && Math.Abs(node.Y - LocalCusor.Y) < Common.sizeHeight / 2);

    protected override void OnWake() => GameObject.GetOrAdd<PressArea>().Down += () =>
    {
        GetPositionTouchLocal(Pointer.Position);
        ConvertPositionCanvasToPostionNode();
    };
}
