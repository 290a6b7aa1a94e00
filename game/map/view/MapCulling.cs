namespace Talmoria;

/// <summary>Lets figures of the map stand still while they are out of sight.</summary>
public sealed class MapCulling : Component
{
    private const float Around = 260;

    private readonly List<Graphic> figures = [];

    public void Add(Graphic figure) => figures.Add(figure);

    protected override void OnLateFrame()
    {
        var view = CameraMapManager.Instance.View;
        foreach (var figure in figures)
        {
            if (!Alive(figure)) continue;
            var x = figure.GameObject.LocalPosition.X;
            figure.Enabled = x > view.X - Around && x < view.Right + Around;
        }
    }
}
