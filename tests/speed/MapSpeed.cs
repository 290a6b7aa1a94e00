using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Glides over the whole map of a world.</summary>
internal sealed class MapSpeed(int world) : ScreenSpeed($"map{world}")
{
    protected override void Open() => Scenes.Load($"SceneMap{world}");

    protected override void MoveTo(float part)
    {
        var land = CameraMapManager.Instance.Land;
        CameraMapManager.Instance.Show(new Vector2(land.X + land.Width * part, 0));
    }
}
