namespace Talmoria;

/// <summary>A balloon that drifts beyond the last level of a map and tells that there will be more.</summary>
public sealed class AnimComingSoon : Component
{
    private const int KeysBefore = 39;
    private const float timeFly = 15;

    private Vector2 StartPos;
    private Vector2 poswhenOff;
    private Vector2[] posrandom = [];

    /// <summary>Sets the place from which it starts, and those between which it drifts.</summary>
    public void SetPos(Vector2 pos)
    {
        StartPos = pos;
        posrandom = [new(pos.X - 25, 91), new(pos.X + 25, 94), new(pos.X + 100, 100), new(pos.X + 100, -50)];
    }

    public static void ClickbtnCom()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitComingSoon();
    }

    /// <summary>Adds one to the map, above a place.</summary>
    public static void AddTo(GameObject place)
    {
        var balloon = place.Picture("map/balloon_top", 0, 0, 92).MakeButton(ClickbtnCom).GameObject;
        balloon.Picture("map/balloon_basket", 0, -64, 40);
        balloon.Icon("ui/clock", 0, 8, 44, 44);
        balloon.Add<AnimComingSoon>(static soon => soon.SetPos(new Vector2(0, 91)));
    }

    protected override void OnWake()
    {
        EventDispatcher.Instance.AddListener(EventName.ChangeActiveCoomingSoon, ShowWhenDue);
        ShowWhenDue(EventName.ChangeActiveCoomingSoon, null);
    }

    protected override void OnEnable()
    {
        GameObject.LocalPosition = GameObject.LocalPosition != StartPos && poswhenOff != Vector2.Zero ? poswhenOff : StartPos;
        Drift();
    }

    protected override void OnDisable()
    {
        if (GameObject.LocalPosition != StartPos) poswhenOff = GameObject.LocalPosition;
    }

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.ChangeActiveCoomingSoon, ShowWhenDue);

    private void ShowWhenDue(EventName key, object? data) => GameObject.SetActive(DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap) > KeysBefore);

    private void Drift()
    {
        Tweens.KillAll(GameObject);
        GameObject.LocalScale = Vector2.One;
        GameObject.TweenLocalPosition(posrandom[Chance.Range(0, posrandom.Length)], timeFly).Ease(Ease.Linear).OnDone(Drift);
    }
}
