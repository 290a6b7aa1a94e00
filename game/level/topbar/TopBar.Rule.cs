namespace Talmoria;

// What happens on the bar when the rule of the level is broken.
public sealed partial class TopBar
{
    private const float GrowTime = 0.7f;
    private const float NoteTime = 0.3f;

    private static readonly Vector2 ShownPlace = new(-187, -230);

    /// <summary>The rule's icon grows, or shrinks again.</summary>
    public Tween tween;

    /// <summary>The rule's icon moves.</summary>
    public Tween tween1;

    /// <summary>Where the rule's icon belongs.</summary>
    public Vector2 posIsFinish;

    /// <summary>Brings the rule to the middle of the screen, tells that it was broken, and puts it back.</summary>
    public void RotateIfinish()
    {
        GameSetting.StopAllAudio();
        AudioManage.instance.PlayShowError();
        AutoTutorial.Instance.destroyHand();
        EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
        var icon = iconFinish.GameObject;
        RaiseRule("Tutorial", 102);
        posIsFinish = icon.LocalPosition;
        NoteIsfinish.GameObject.LocalPosition = new Vector2(0, -40);
        tween = icon.TweenScale(3, GrowTime).OnDone(ShowNote);
        tween1 = icon.TweenLocalPosition(ShownPlace, GrowTime);
    }

    /// <summary>The same without the icon's way.</summary>
    public void RotateIfinishNomal()
    {
        BlackBG.SetActive(true);
        GameSetting.StopAllAudio();
        AudioManage.instance.PlayShowError();
    }

    private void ShowNote()
    {
        noteFade.TweenAlpha(1, NoteTime);
        NoteIsfinish.GameObject.TweenScale(0.25f, NoteTime).OnDone(HideNote);
    }

    private void HideNote()
    {
        noteFade.TweenAlpha(0, NoteTime).Delay(1.5f);
        NoteIsfinish.GameObject.TweenScale(0, NoteTime).Delay(1.5f).OnDone(PutRuleBack);
    }

    private void PutRuleBack()
    {
        tween = iconFinish.GameObject.TweenScale(1, GrowTime).OnDone(EndRule);
        tween1 = iconFinish.GameObject.TweenLocalPosition(posIsFinish, GrowTime);
    }

    private void EndRule()
    {
        RaiseRule("TableBottom", 2);
        TutorialManage.Instance?.OnClear();
        NoteIsfinish.GameObject.LocalScale = Vector2.Zero;
    }

    private void RaiseRule(string layer, int order) => (ruleSorting.Layer, ruleSorting.Order) = (layer, order);
}
