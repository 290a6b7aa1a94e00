namespace Talmoria;

/// <summary>A landmark on the map: grey and chained until its keys are there, then a tap opens it and the next levels with it.</summary>
public sealed class Landmark : MapSight
{
    private const float ClosedFoot = 30 / 560f;

    private MapThing look = null!;
    private bool click;

    /// <summary>The level at which it stands.</summary>
    public int Level => look.level;

    /// <summary>What windows show of it.</summary>
    public string Picture => NewLandmark.PictureOf(look.rig);

    /// <summary>Whether all keys are there and a tap would open it.</summary>
    public bool IsReady => !click && KeyLock.Level == Level && KeyLock.Present == KeyLock.Kind.Landmark && KeyLock.HasKeys;

    public override bool IsOpening => click && GameSetting.isTapingLandmark;

    public static Landmark Create(GameObject parent, MapThing thing, Vector2 place) =>
        Create<Landmark>(parent, $"Landmark{thing.level}", place, thing.s, new Vector2(210, 280), sight =>
        {
            sight.look = thing;
            sight.Clicked = sight.Tap;
        });

    public override void Foresee() => Dream(Picture);

    public override void Refresh()
    {
        if (KeyLock.Level > Level || IsReady) ShowFigure(look.rig);
        else if (!click) ShowPicture(look.closed, ClosedFoot);
    }

    /// <summary>Opens the landmark, once.</summary>
    public void PlayAnimReward()
    {
        if (!IsReady || GameSetting.isTapingLandmark) return;
        Refresh();
        click = GameSetting.isTapingLandmark = true;
        KeyLock.OpenLandmark();
        MysteryGift.IsOwed = true;
        ManageLevel.ContinueByItself();
        AudioManage.instance.PlayButtonNormalClick();
        // Whoever has all keys sees the gate open before anything else.
        ManageLevel.Instance?.Gate.OpenDoors();
        StartRoutine(ShowmysterRy(Play("active")));
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.AnimLandMask, UnlockLevel);

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.AnimLandMask, UnlockLevel);
        if (click) GameSetting.isTapingLandmark = false;
    }

    private void Tap()
    {
        if (IsReady) PlayAnimReward();
        else if (KeyLock.Level > Level) Play("active");
        else UIController.Instance?.InitNewLandMark(Level - 1, look.rig);
    }

    private void UnlockLevel(EventName eventName, object? payload)
    {
        if (payload is int level && level == Level) PlayAnimReward();
    }

    private IEnumerator<Wait> ShowmysterRy(float duration)
    {
        Hurry.For(this, duration);
        yield return Wait.Seconds(duration);
        yield return Wait.Until(static () => MapCourse.HasRoom);
        GameSetting.isTapingLandmark = false;
        GameSetting.idLevelEffectGroup = Level;
        UIController.Instance?.InitMysteryGift();
        ObjectMap.Instance?.OpenCar();
    }
}
