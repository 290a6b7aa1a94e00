namespace Talmoria;

/// <summary>Lets figures of the map stand still while they are out of sight.</summary>
public sealed class MapCulling : Component
{
    private const float Around = 260;

    private readonly List<(Graphic Figure, float Around)> figures = [];

    /// <summary>Adds a figure that reaches no further than this to each side of its place.</summary>
    public void Add(Graphic figure, float reach = 0) => figures.Add((figure, Around + reach));

    protected override void OnLateFrame()
    {
        var view = CameraMapManager.Instance.View;
        foreach (var (figure, around) in figures)
        {
            if (!Alive(figure)) continue;
            var x = figure.GameObject.LocalPosition.X;
            figure.Enabled = x > view.X - around && x < view.Right + around;
        }
    }
}
