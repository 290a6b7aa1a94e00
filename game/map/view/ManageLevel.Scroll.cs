namespace Talmoria;

// Where the map stands.
public sealed partial class ManageLevel
{
    private const int LevelsAhead = 3;
    private const float HalfNode = 52;
    private const float HalfGate = 70;
    private const float HalfHouse = 130;

    /// <summary>Shows a level and what comes after it, free of the buttons beside the map.</summary>
    public void Scroll(int level, float duration)
    {
        if (Nodes.Count > 0) CameraMapManager.Instance.Show(() => new Vector2(MiddleFrom(Math.Clamp(level, 1, Nodes.Count)), 0), duration);
    }

    /// <summary>Answers the event that asks for a level, with a pair of its number and the seconds of the way.</summary>
    private void EventScrollMap(EventName eventName, object? payload)
    {
        if (payload is (int level, float duration)) Scroll(level, duration);
    }

    // The map opens where the player has played last; coming back from the next world it opens where it was left.
    private void ScrollToStart()
    {
        var left = GameSetting.PosGripSceneMap.GetValueOrDefault(GameSetting.IDWorldMap);
        if (GameSetting.ChooseRes != 0 && ResMap.dicRestaurant.TryGetValue(GameSetting.ChooseRes, out var restaurant))
        {
            GameSetting.ChooseRes = 0;
            Scroll(restaurant.LevelStart, 0);
        }
        else if (GameSetting.SeclectMap && left != Vector2.Zero)
        {
            CameraMapManager.Instance.Show(left);
        }
        else
        {
            var open = Math.Max(1, GameData.OnGetLevel(GameSetting.IDWorldMap));
            var played = GameSetting.Num_LevelsTmp;
            Scroll(played != 0 && played < open - 1 ? played : open, 0);
        }
        GameSetting.SeclectMap = false;
    }

    // The next levels stand between the buttons, and what bars the path if there is room for it. Before a gate the cook waits at the level on this side.
    // What is left of the room shows the restaurant.
    private float MiddleFrom(int level)
    {
        var first = level == Gate.Level ? level - 1 : level;
        var start = NodeOf(first)!.LocalPosition.X - HalfNode;
        var room = Screen.Size.X - 2 * ButtonMap.ColumnWidth;
        var end = WayFrom(first).Where(end => end - start <= room).Max();
        var house = Sights.OfType<ResMap>().Where(house => ResMap.dicRestaurant[house.id].LevelStart <= level).MaxBy(static house => house.id);
        if (house?.GameObject.LocalPosition.X - HalfHouse is { } side && side < start && end - side <= room) start = side;
        return (start + end) / 2;
    }

    /// <summary>How far each thing that follows a level reaches.</summary>
    private IEnumerable<float> WayFrom(int level)
    {
        for (var next = level; next <= level + LevelsAhead && NodeOf(next) is { } node; next++) yield return node.LocalPosition.X + HalfNode;
        if (Gate.Level > level && NodeOf(Gate.Level) is { } gate)
        {
            yield return gate.LocalPosition.X + HalfGate;
            yield return BehindGate.Figure.GameObject.LocalPosition.X + HalfGate;
        }
        if (level + LevelsAhead > KeyLock.LastLevel && ObjectMap.Instance?.btnNextWorld.GameObject is { } onward) yield return onward.LocalPosition.X + HalfNode;
    }
}
