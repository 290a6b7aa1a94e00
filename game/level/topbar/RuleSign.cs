namespace Talmoria;

/// <summary>The rule of the level. When it is broken it comes to the middle of the screen, tells so, and goes back.</summary>
public sealed class RuleSign : Component
{
    private const float GrowTime = 0.7f;
    private const float NoteTime = 0.3f;

    private static readonly Vector2 ShownPlace = new(-187, -230);

    public Image iconFinish = null!;

    /// <summary>Tells which rule was broken.</summary>
    public Label NoteIsfinish = null!;

    public Button btnInfoGoal3 = null!;

    /// <summary>The icon grows, or shrinks again.</summary>
    public Tween tween;

    /// <summary>The icon moves.</summary>
    public Tween tween1;

    /// <summary>Where the icon belongs.</summary>
    public Vector2 posIsFinish;

    private bool isShown;
    private Sorting sorting = null!;
    private CanvasGroup noteFade = null!;

    public static RuleSign AddTo(GameObject board)
    {
        var root = board.Area("Rule", 187, 5, 62, 62);
        return root.Add<RuleSign>(rule =>
        {
            rule.iconFinish = root.Icon("ui/level/no_burn", 0, 0, 60, 60);
            rule.sorting = rule.iconFinish.GameObject.Add<Sorting>();
            rule.Raise("TableBottom", 2);
            rule.NoteIsfinish = rule.iconFinish.GameObject.Text("", 0, -40, 1100, 130, 54, "Plum");
            rule.NoteIsfinish.GameObject.LocalScale = Vector2.Zero;
            rule.noteFade = rule.NoteIsfinish.GameObject.Add<CanvasGroup>(static group => group.Alpha = 0);
            rule.btnInfoGoal3 = root.InfoButton();
        });
    }

    /// <summary>Shows the rule of the level; false when there is none.</summary>
    public bool Show()
    {
        if (GoalLine.Rule is not { } rule) return false;
        iconFinish.PictureName = rule.Picture;
        btnInfoGoal3.Explain(GameSetting.Condition_Level switch { LevelRule.NoTrash => "Levscreen7", LevelRule.NoBurning => "Levscreen9", _ => "Levscreen8" });
        return true;
    }

    /// <summary>The rule was broken.</summary>
    public void Rotate()
    {
        var icon = iconFinish.GameObject;
        isShown = true;
        Raise("Tutorial", 102);
        posIsFinish = icon.LocalPosition;
        NoteIsfinish.GameObject.LocalPosition = new Vector2(0, -40);
        tween = icon.TweenScale(3, GrowTime).OnDone(ShowNote);
        tween1 = icon.TweenLocalPosition(ShownPlace, GrowTime);
    }

    /// <summary>Makes room at once for what opens now.</summary>
    public void PutAway()
    {
        if (!isShown) return;
        var icon = iconFinish.GameObject;
        Tweens.KillAll(icon);
        Tweens.KillAll(NoteIsfinish.GameObject);
        (icon.LocalScale, icon.LocalPosition, noteFade.Alpha) = (Vector2.One, posIsFinish, 0);
        End();
    }

    private void ShowNote()
    {
        noteFade.TweenAlpha(1, NoteTime);
        NoteIsfinish.GameObject.TweenScale(0.25f, NoteTime).OnDone(HideNote);
    }

    private void HideNote()
    {
        noteFade.TweenAlpha(0, NoteTime).Delay(1.5f);
        NoteIsfinish.GameObject.TweenScale(0, NoteTime).Delay(1.5f).OnDone(PutBack);
    }

    private void PutBack()
    {
        tween = iconFinish.GameObject.TweenScale(1, GrowTime).OnDone(End);
        tween1 = iconFinish.GameObject.TweenLocalPosition(posIsFinish, GrowTime);
    }

    private void End()
    {
        isShown = false;
        Raise("TableBottom", 2);
        TutorialManage.Instance?.OnClear();
        NoteIsfinish.GameObject.LocalScale = Vector2.Zero;
    }

    private void Raise(string layer, int order) => (sorting.Layer, sorting.Order) = (layer, order);
}
