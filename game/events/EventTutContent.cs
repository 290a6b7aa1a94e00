namespace Talmoria;

/// <summary>Explains the tournament in three steps that appear one after the other.</summary>
public sealed class EventTutContent : PopupBase
{
    private const float StepDistance = 320;
    private const float FirstStep = 0.3f;
    private const float NextStep = 0.4f;

    private static readonly (string Picture, string Term)[] Steps =
        [(EventSign.Tournament.Picture, "FoodTournament/info_text2"), ("feature/title/tournament", "FoodTournament/info_text3"), ("ui/chest/gold_closed", "FoodTournament/info_text4")];

    private readonly List<GameObject> group = [];

    public override NamePopups GetNamePopup() => NamePopups.EventTutContent;

    protected override void OnEnable()
    {
        for (var i = 0; i < group.Count; i++)
        {
            var part = group[i].GetOrAdd<CanvasGroup>();
            part.Alpha = 0;
            part.TweenAlpha(1, 0.3f).Delay(FirstStep + i * NextStep).RealTime();
        }
    }

    [Template("Prefab/EventTutContent")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject("EventTutContent");
        root.Stretch();
        return root.Add<EventTutContent>(help =>
        {
            root.Backdrop().GameObject.Add<Dimmer>();
            var middle = root.Area("Middle", 0, 20, 1, 1);
            middle.Add<NarrowFit>(static fit => fit.Width = 1080);
            for (var i = 0; i < Steps.Length; i++)
            {
                var step = middle.Fill("ui/panel/popup", (i - 1) * StepDistance, 0, 290, 340).GameObject;
                step.Icon(Steps[i].Picture, 0, 62, 190, 150);
                step.Term(Steps[i].Term, 0, -84, 240, 110, 25);
                help.group.Add(step);
                if (i > 0) help.group.Add(middle.Picture("ui/button/arrow_right", (i - 1.5f) * StepDistance, 0, 54).GameObject);
            }
            root.TapAnywhere("TaptoContinue", Kit.Closing(help.Hide), out _);
        }).GameObject;
    }
}
