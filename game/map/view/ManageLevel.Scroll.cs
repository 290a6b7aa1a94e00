namespace Talmoria;

// Where the map stands.
public sealed partial class ManageLevel
{
    private static readonly Vector2 Ahead = new(90, 0);

    /// <summary>Brings a level into the middle, with a little more room for what comes after it.</summary>
    public void Scroll(int level, float duration)
    {
        if (NodeOf(Math.Clamp(level, 1, Math.Max(1, Nodes.Count))) is { } node) CameraMapManager.Instance.Show(node.LocalPosition + Ahead, duration);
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
            if (NodeOf(played != 0 && played < open - 1 ? played : open) is { } node) CameraMapManager.Instance.Show(node.LocalPosition);
        }
        GameSetting.SeclectMap = false;
    }
}
