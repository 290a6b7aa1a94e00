namespace Talmoria.Gallery;

/// <summary>Waits until a kitchen is open and holds its stations in all states at once: the food cooks, is ready, is about to burn, and is burnt.</summary>
internal sealed class StationsAtWork : Component
{
    private static readonly float[] Parts = [0.4f, 1.3f, 1.82f, 1.95f, 2];

    protected override void OnStart() => StartRoutine(Start());

    // The next stations of a kitchen take the states that the first ones have left.
    private static IEnumerator<Wait> Start()
    {
        yield return Wait.Until(static () => GameSetting.LevelState == LevelState.Playing);
        yield return Wait.Seconds(1);
        var stations = GameManage.Instance!.LstItemClick.Where(static item => item.GameObject.ActiveInHierarchy).Select(static item => item._clock).OfType<ClockBase>()
            .Distinct().Where(static station => station is not ClockJuice && station.GameObject.Parent!.ActiveInHierarchy).ToArray();
        foreach (var station in stations) station.GameObject.SetActive(true);
        while (true)
        {
            foreach (var (i, station) in stations.Index())
            {
                if (station.Burn || !station.GameObject.ActiveSelf) continue;
                var part = Parts[i % Parts.Length];
                station.time = station.TimeCook * Math.Min(part, 1) + station.TimeBurnt * Math.Max(0, part - 1);
                station.ImgClockFull.FillAmount = part % 1;
            }
            yield return Wait.Frame;
        }
    }
}
