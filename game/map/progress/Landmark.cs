/*
 * Keeps a landmark's look in step with the key lock and runs its opening. Refresh compares the
 * lock's level with its own and shows either the closed picture or the figure. A tap and the
 * AnimLandMask event both end in PlayAnimReward, which takes the shared flag
 * GameSetting.isTapingLandmark, opens the lock and starts a routine. That routine gives the flag
 * back and brings up the mystery gift once the map has room.
 */
namespace Talmoria;

/// <summary>A landmark on the map: grey and chained until its keys are there, then a tap opens it and the next levels with it.</summary>
public sealed class Landmark : MapSight
{
    private const float ClosedFoot = 30 / 560f;
    private const float TimeToGate = 0.5f;
    private const float TimeToSeeWay = 1.2f;

    private MapThing look = null!;
    /// <summary>
    /// Stays true once this landmark was opened, so IsReady can't become true again.
    /// </summary>
    private bool click;
    private bool isChained;

    /// <summary>The level at which it stands.</summary>
    public int Level => look.level;

    /// <summary>What windows show of it.</summary>
    public string Picture => NewLandmark.PictureOf(look.rig);

    /// <summary>Whether all keys are there and a tap would open it.</summary>
    public bool IsReady => !click && KeyLock.Level == Level && KeyLock.Present == KeyLock.Kind.Landmark && KeyLock.HasKeys;

    /// <summary>
    /// The flag is shared by all landmarks; click tells whether this one holds it.
    /// </summary>
    public override bool IsOpening => click && GameSetting.isTapingLandmark;

    public static Landmark Create(GameObject parent, MapThing thing, Vector2 place) =>
        Create<Landmark>(parent, $"Landmark{thing.level}", place, thing.s, new Vector2(210, 280), sight =>
        {
            sight.look = thing;
            sight.Clicked = sight.Tap;
        });

    public override bool IsWaking => isChained && IsReady && KeyLock.HasLandedKeys;

    public override void Foresee() => Dream(Picture);

    public override void Refresh()
    {
        // With its level at 30, a lock at 20 leaves it chained and one at 40 shows the figure; at
        // 30 the keys must also have landed. Once click is set, only a higher lock level shows the
        // figure, so PlayAnimReward opens the lock before it refreshes.
        if (KeyLock.Level <= Level && !(IsReady && KeyLock.HasLandedKeys))
        {
            isChained = true;
            ShowPicture(look.closed, ClosedFoot);
            return;
        }
        ShowFigure(look.rig);
        if (isChained) WakeUpFigure();
    }

    /// <summary>Opens the landmark, once.</summary>
    public void PlayAnimReward()
    {
        if (!IsReady || GameSetting.isTapingLandmark) return;
        ManageLevel.Instance?.Scroll(Level, TimeToGate);
        click = GameSetting.isTapingLandmark = true;
        KeyLock.OpenLandmark();
        Refresh();
        MysteryGift.IsOwed = true;
        ManageLevel.ContinueByItself();
        AudioManage.instance.PlayButtonNormalClick();
        // Whoever has all keys sees the gate open before anything else.
        ManageLevel.Instance?.Gate.OpenDoors();
        StartRoutine(ShowmysterRy(Play("active") + TimeToSeeWay));
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.AnimLandMask, UnlockLevel);

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.AnimLandMask, UnlockLevel);
        // Destroyed before the routine ends, it would otherwise leave the flag set and block the
        // other landmarks.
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

    private void WakeUpFigure()
    {
        // Cleared first, so that later refreshes don't celebrate again.
        isChained = false;
        Play("active");
        Effects.Play("fireworks", Figure.GameObject.Position + new Vector2(0, 150), GameObject);
        AudioManage.instance.PlayFireSound();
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
