namespace Talmoria;

/// <summary>A restaurant on the map, from the building site to the one with all its stars.</summary>
public sealed partial class ResMap : MapSight
{
    private const float CrownFoot = 34 / 560f;

    private MapThing look = null!;
    private IconCounter progress = null!;
    private BtnUpgradeManage btnUpgrade = null!;
    private Button btnDownload = null!;

    /// <summary>The restaurants of all worlds.</summary>
    public static Dictionary<int, Restaurant> dicRestaurant => ConnectDB.Table<Dictionary<int, Restaurant>>("Restaurant");

    /// <summary>The restaurant's number.</summary>
    public int id => look.id;

    private int FirstLevel => dicRestaurant.GetValueOrDefault(id)?.LevelStart ?? 1;

    public static ResMap Create(GameObject parent, MapThing thing, Vector2 place) =>
        Create<ResMap>(parent, $"Restaurant{thing.id}", place, thing.s, new Vector2(230, 270), sight =>
        {
            sight.look = thing;
            sight.progress = sight.GameObject.Counter("ui/reward/key", 0, 0, 132, height: 38);
            sight.progress.Root.LocalPosition = new Vector2(0, 14);
            sight.Clicked = sight.OnClickUpgradeResInMap;
            sight.btnUpgrade = BtnUpgradeManage.Create(sight.GameObject, thing.id, sight.Click);
            sight.btnUpgrade.GameObject.LocalPosition = new Vector2(122, 32);
            sight.btnDownload = sight.GameObject.RoundButton("ui/button/arrow_down", 0, 0, 74, sight.Click);
            sight.btnDownload.GameObject.LocalPosition = sight.btnUpgrade.GameObject.LocalPosition;
        });

    public override void Refresh()
    {
        if (isOpening) return;
        var isOpen = KeyLock.IsOpen(id);
        if (!isOpen) ShowFigure(look.build);
        else if (GameSetting.CheckFullStarRes(id)) ShowPicture(look.starred, CrownFoot);
        else ShowFigure(look.open);
        progress.Root.SetActive(!isOpen && FirstLevel > 1);
        var isThere = ContentPack.OfRestaurant(id).IsThere;
        btnDownload.GameObject.SetActive(isOpen && !isThere);
        btnUpgrade.GameObject.SetActive(isOpen && isThere && GameSetting.AreUpgradesOpen);
        ShowKeys();
    }

    public override void ShowKeys() => progress.Text.Text = $"{KeyLock.LandedKeys}/{FirstLevel - 1}";

    protected override void OnWake()
    {
        EventDispatcher.Instance.AddListener(EventName.AnimRes, AnimNewRes);
        EventDispatcher.Instance.AddListener(EventName.ActiveButtonDownLoad, ActiveButtonDownload);
    }

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.AnimRes, AnimNewRes);
        EventDispatcher.Instance.RemoveListener(EventName.ActiveButtonDownLoad, ActiveButtonDownload);
    }

    private void ActiveButtonDownload(EventName eventName, object? payload)
    {
        if (payload is (int restaurant, bool) && restaurant == id) Refresh();
    }

    // An open restaurant leads to its kitchen, a closed one tells what it takes to open it.
    private void OnClickUpgradeResInMap()
    {
        if (isOpening || !dicRestaurant.TryGetValue(id, out var restaurant)) return;
        if (KeyLock.IsOpen(id)) UIMapHandle.Instance?.OnShowUpgradeRes(id);
        else if (KeyLock.CanOpen(restaurant)) EventDispatcher.Instance.Dispatch(EventName.AnimRes, id);
        else if (restaurant.Status != 1) UIController.Instance?.InitComingSoon();
        else UIController.Instance?.InitPopupInfoRes(restaurant.LevelStart);
    }
}
