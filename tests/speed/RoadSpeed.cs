using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Goes the way of a player, from the title to the map, through its popups, into a level and back, in real time, and measures each part of it.</summary>
internal sealed class RoadSpeed(int level) : IMeasurement
{
    private static readonly TimeSpan PopupTime = TimeSpan.FromSeconds(0.5);

    private readonly List<(string Name, TimeSpan Time, TimeSpan Longest)> parts = [];
    private readonly Queue<(string Name, Action Begin, Func<bool> IsThere)> road = new();
    private ScreenDrawer drawer = null!;
    private bool hasPicture;
    private long start;
    private TimeSpan longest;

    public void Start(GraphicsDevice device)
    {
        drawer = new ScreenDrawer(device);
        GameLoop.Start(new DeviceTime());
        CodeWarmer.Start();
        Chance.Seed(1);
        DataSyncUtils.DeleteAllKeyWithIgnore();
        DataSyncUtils.ReloadGameDatas();
        GameSetting.SetTutorial("Tutorial11", 1);
        road.Enqueue(("title", static () => Scenes.Load(0), static () => ProcessLoading.Instance != null));
        road.Enqueue(("title_to_map", static () => { }, static () => ManageLevel.Instance != null && !IsCovered));
        road.Enqueue(("achievements", static () => UIController.Instance!.InitPopupUIAchievements(), IsOpen<AchievementControl>));
        road.Enqueue(("upgrades", static () => UIMapHandle.Instance!.OnShowUpgradeRes(), IsOpen<UpgradeController>));
        road.Enqueue(("map_to_level", () =>
        {
            LevelStart.Choose(level);
            LoadingNew.LoadingData(GameConstan.id_MainScene);
        }, static () => GameManage.Instance != null && !IsCovered));
        road.Enqueue(("level_to_map", static () => LoadingNew.LoadingDataByName("SceneMap1"), static () => ManageLevel.Instance != null && !IsCovered));
        road.Enqueue(("map_to_garden", static () => LoadingNew.LoadingData(DecorateScene.Of(1)), static () => DecorateController.Instance != null && !IsCovered));
        road.Enqueue(("garden_to_map", static () => LoadingNew.LoadingDataByName("SceneMap1"), static () => ManageLevel.Instance != null && !IsCovered));
        Next();
    }

    public bool Frame()
    {
        var frame = Stopwatch.GetTimestamp();
        PageLoader.Step();
        GameLoop.Step();
        drawer.Draw();
        var time = Stopwatch.GetElapsedTime(frame);
        // Until something is on the screen, nothing can stand still there.
        if (hasPicture && time > longest) longest = time;
        hasPicture |= drawer.Painter.VertexCount > 0;
        if (!road.Peek().IsThere()) return true;
        parts.Add((road.Dequeue().Name, Stopwatch.GetElapsedTime(start), longest));
        if (road.Count > 0) Next();
        return road.Count > 0;
    }

    public void Report()
    {
        foreach (var (name, time, longestFrame) in parts)
        {
            Figures.Print(name, time.TotalMilliseconds, "ms");
            Figures.Print($"{name}_longest_frame", longestFrame.TotalMilliseconds, "ms");
        }
        // What this player has come to would open windows over the screens that are measured next.
        StoredSettings.DeleteAll();
        StoredSettings.Save();
        if (!OperatingSystem.IsLinux()) return;
        var own = File.ReadLines("/proc/self/status").First(static line => line.StartsWith("RssAnon", StringComparison.Ordinal)).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Figures.Print("memory", long.Parse(own[^2]) / 1024.0, "MB");
        Figures.Print("memory_of_textures", Pictures.Memory / 1024.0 / 1024, "MB, among the others where there is no graphics card");
    }

    private bool IsOpen<T>() where T : PopupBase => GameLoop.Find<T>() != null && !Pictures.IsLoading && Stopwatch.GetElapsedTime(start) > PopupTime;

    // A cover that fades away no longer keeps the player from playing.
    private static bool IsCovered => GameLoop.All<LoadingCover>().Any(static cover => cover.GameObject.Get<CanvasGroup>() is null or { TakesTaps: true });

    private void Next()
    {
        (start, longest) = (Stopwatch.GetTimestamp(), TimeSpan.Zero);
        road.Peek().Begin();
    }
}
