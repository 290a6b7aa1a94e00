namespace Talmoria;

/// <summary>Explains something about a pass in three pictures that appear one after the other. A tap anywhere closes it.</summary>
public abstract class PassHelp : PopupBase
{
    private const float StepDistance = 320;
    private const float FirstStep = 0.2f;
    private const float NextStep = 0.35f;
    private const float Peak = 1.08f;

    /// <summary>Dark enough to read on, whatever window lies below.</summary>
    private const float DarkStrength = 0.97f;

    private readonly List<GameObject> group = [];

    protected override void OnEnable()
    {
        foreach (var (place, step) in group.Index())
        {
            var shown = step.GetOrAdd<CanvasGroup>();
            shown.Alpha = 0;
            shown.TweenAlpha(1, 0.3f).Delay(FirstStep + place * NextStep).RealTime();
            step.TweenScale(Peak, 0.25f).Delay(FirstStep + place * NextStep).RealTime().OnDone(() => step.TweenScale(1, 0.1f).RealTime().Ease(Ease.Linear));
        }
    }

    /// <summary>Builds it with what stands on each of its cards; arrows join those that follow from each other.</summary>
    protected static GameObject Build<T>(string name, string title, Tone tone, bool inOrder, params ReadOnlySpan<(string Picture, string Term)> steps)
        where T : PassHelp, new()
    {
        var root = new GameObject(name);
        root.Stretch();
        var help = root.Add<T>();
        var backdrop = root.Backdrop().GameObject;
        backdrop.Get<CanvasGroup>()!.Alpha = DarkStrength;
        backdrop.Add<Dimmer>();
        var middle = root.Area("Middle", 0, 0, 1, 1);
        middle.Add<NarrowFit>(static fit => fit.Width = 1080);
        middle.Rays(0, 20, 1100, 0.35f);
        middle.Fill("ui/panel/ribbon_" + Theme.NameOf(tone), 0, 226, 760, 104, 1.25f).GameObject.Term(title, 0, 9, 540, 60, 38, Theme.TextOn(tone));
        for (var i = 0; i < steps.Length; i++)
        {
            var card = middle.Fill("ui/panel/popup", (i - (steps.Length - 1) / 2f) * StepDistance, -10, 290, 340).GameObject;
            card.Icon(steps[i].Picture, 0, 58, 220, 170);
            card.Term(steps[i].Term, 0, -88, 244, 112, 25);
            help.group.Add(card);
            if (inOrder && i > 0) card.Picture("ui/button/arrow_right", -StepDistance / 2, 0, 54);
        }
        root.TapAnywhere("TaptoContinue", Kit.Closing(help.Hide), out _);
        return root;
    }
}
