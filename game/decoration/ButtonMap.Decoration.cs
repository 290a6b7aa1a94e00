namespace Talmoria;

// The way into the decoration, and what there is to press in it.
public sealed partial class ButtonMap
{
    private const int LaterRestaurant = 5;

    private bool isLeaving;
    private bool areMissionsKnown;

    public static MapButton Decoration() => new(MapEdge.Lower, 50, "decoration", EnterDecoration)
    {
        Title = "Decorate/Title",
        Level = GameSetting.LEVEL_UNLOCK_DECORATE,
        HasNews = static () => Instance?.HasCardsForMission() == true,
        Beckons = true,
    };

    public static MapButton BackToMap() => new(MapEdge.DecorationLeft, 10, "back_map", static () => Instance?.BackMap());

    public static MapButton WheelOfDecoration() => new(MapEdge.DecorationLeft, 20, "spin_wheel", static () =>
    {
        if (SelectOptionController.Instance == null) UIController.Instance?.InitPopupSpinWheel();
    })
    {
        HasNews = static () => WheelSpins.IsFresh,
    };

    public static MapButton Missions() => new(MapEdge.DecorationRight, 10, "missions", ClickbtnMission)
    {
        HasNews = static () => MissionController.CanBuild || MissionController.HasGift,
    };

    /// <summary>Goes to the first area.</summary>
    public static void ClickBtnResort() => EventDispatcher.Instance.Dispatch(EventName.ClickBtnResort, (true, 1));

    /// <summary>Opens the list of missions.</summary>
    public static void ClickbtnMission()
    {
        // The button is still on its way out when the looks of an object open.
        if (SelectOptionController.Instance == null) UIController.Instance?.InitMissionNew();
    }

    /// <summary>Leaves the decoration for the map of the present world.</summary>
    public void BackMap()
    {
        if (isLeaving) return;
        isLeaving = true;
        if (PichZoom.Instance is { } camera) camera.blockMove = true;
        LoadingNew.LoadingDataByName($"SceneMap{GameSetting.IDWorldMap}");
    }

    // With the fifth restaurant comes a second area to choose from.
    private static bool HasSecondArea => DataManager.GetInstance().GetDataRes(LaterRestaurant).UnlockRes.Length > 0;

    private static void EnterDecoration()
    {
        if (DownloadBundleMap.Instance != null) return;
        if (HasSecondArea) UIController.Instance?.InitChooseDecorate();
        else ClickBtnResort();
    }

    /// <summary>Whether the cards suffice for something that can be built now.</summary>
    public bool HasCardsForMission()
    {
        if (!areMissionsKnown)
        {
            areMissionsKnown = true;
            DecorateController.LoadMissions(1);
            if (!MissionController.Next.Any() && HasSecondArea) DecorateController.LoadMissions(2);
        }
        return MissionController.CanBuild;
    }

    [Template(DecorationPath)]
    private static GameObject BuildForDecoration()
    {
        var root = new GameObject("ButtonMap");
        root.Stretch();
        return root.Add<ButtonMap>(panel =>
        {
            panel.DecorationButton(root, 0, MapEdge.DecorationLeft);
            panel.DecorationButton(root, 1, MapEdge.DecorationRight);
            ReadyGift.Create(panel.Group(root, new Vector2(1, 0), new Vector2(-226, 98), new Vector2(0, -250)));
            panel.buttons["back_map"].Button.GameObject.Add<BackButton>();
            foreach (var way in new[] { "back_map", "spin_wheel" })
            {
                // Its mark goes along.
                foreach (var image in panel.buttons[way].Button.GameObject.GetAll<Image>().ToArray()) image.GameObject.Add<GoneInLessons>();
            }
        }).GameObject;
    }

    private void DecorationButton(GameObject root, float side, MapEdge edge)
    {
        var group = Group(root, new Vector2(side, 0), new Vector2(side == 0 ? 70 : -76, 70), new Vector2(0, -150));
        rows.Add(([.. Described(edge).Select(button => Add(group, button, 100))], Vector2.Zero, side == 0 ? 110 : -110));
    }
}
