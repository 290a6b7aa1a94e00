using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Glides over a decoration area in which everything is built.</summary>
internal sealed class DecorationSpeed(int area) : ScreenSpeed($"decoration{area}")
{
    private int seen;

    protected override void Open()
    {
        var objects = Enumerable.Range(1, DecorateLand.Of(area).objects.Count).Select(static id => new DataDecorate { decorate_id = id, option = 1 + id % 3, active = true });
        DataManager.GetInstance().m_DataDecorate.SetString(area == 2 ? "Decorate2Data" : "DecorateData", Json.Write(objects));
        Scenes.Load(DecorateScene.Of(area));
    }

    protected override void MoveTo(float part)
    {
        var objects = DecorateController.Instance!.lstClone.Count;
        var next = Math.Min(objects, 1 + (int)(part * objects));
        if (next == seen) return;
        if (seen == 0) MissionController.Instance?.Hide();
        seen = next;
        PichZoom.Instance!.MoveCamera(DecorateController.Instance.ObjectOf(next).Seen.Center);
    }
}
