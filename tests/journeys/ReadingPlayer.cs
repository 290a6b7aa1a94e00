using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Plays as somebody new does: reads what the cook says and looks at what opens before each tap, and does only what leads to the next level.</summary>
public sealed class ReadingPlayer
{
    private const double TimeForWord = 0.25;
    private const double TimeForTap = 0.5;
    private const double TimeForWindow = 1.5;

    private readonly RoadPlayer player = new() { Improves = false };
    private LevelBot? bot;
    private string seen = "";
    private string tapped = "";
    private double understood;
    private double nextTap;

    /// <summary>Lets the map lead on, and sees all that it shows by itself.</summary>
    public bool IsPatient { get; init; }

    /// <summary>What the cook said and which windows opened, until it is forgotten.</summary>
    public List<string> Met { get; } = [];

    /// <summary>The taps since then that were answered.</summary>
    public int Taps { get; private set; }

    private static bool IsCooking =>
        GameManage.Instance != null && TutorialManage.Instance is not { isTutorial: true } && GameWin.Instance == null && GameLoop.Find<RateScript>() == null;

    private static string Speech => TutorialManage.Instance?.GameObject.Find("Conversation") is { ActiveInHierarchy: true } bubble ? bubble.GetInChildren<Label>()!.Text : "";

    private static PopupBase? Window =>
        UIController.Instance?._parent.Children.Select(static popup => popup.ActiveSelf ? popup.Get<PopupBase>() : null)
            .LastOrDefault(static popup => popup is not (null or MiniTopbar or LevelScreen or achievementNotice));

    private static bool IsLedOn => UIMapHandle.Instance is { LeadsOn: true } && MapCourse.IsQuiet;

    // The lesson shows something, and wants no tap.
    private static bool IsListening =>
        TutorialManage.Instance is { isTutorial: true } overlay && Speech.Length == 0 && SelectOptionController.Instance == null && overlay.Pointed == null
            && overlay.GameObject.Find("Catcher") is not { ActiveInHierarchy: true };

    /// <summary>To be called in every frame.</summary>
    public void Step()
    {
        if (IsCooking)
        {
            (bot ??= new LevelBot(Skill.Expert)).Step();
            return;
        }
        if (GameManage.Instance == null) bot = null;
        See();
        if (Clock.UnscaledTime < nextTap || IsListening || IsPatient && IsLedOn) return;
        nextTap = Clock.UnscaledTime + TimeForTap;
        if (seen != tapped) Taps++;
        tapped = seen;
        if (TutorialManage.Instance is not { isTutorial: true } && Window is { } window && AnswerTo(window) is { } answer) Engine.Taps.Press(answer);
        else player.Tap(KeyLock.HasKeys ? KeyLock.Level : GameSetting.LevelFindKey);
    }

    public void Forget()
    {
        Met.Clear();
        Taps = 0;
    }

    // Something new wants to be understood first.
    private void See()
    {
        var (speech, window) = (Speech, Window?.Name.Replace("(Clone)", "", StringComparison.Ordinal) ?? "");
        var place = TutorialManage.Instance is { Pointed: not null } overlay ? $"{overlay.GameObject.Find("Catcher")!.AnchoredPosition.X:0}" : "";
        var now = $"{speech}|{window}|{place}|{SelectOptionController.Instance?.IsTried}|{GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true }}|{GameWin.Instance != null}";
        if (now == seen) return;
        var isNewSpeech = speech.Length > 0 && !seen.StartsWith(speech + "|", StringComparison.Ordinal);
        seen = now;
        if (isNewSpeech)
        {
            understood = Clock.UnscaledTime + TimeForWord * speech.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Length;
            Met.Add($"\"{speech}\"");
        }
        else if (window.Length > 0 && TutorialManage.Instance is not { isTutorial: true })
        {
            understood = Clock.UnscaledTime + TimeForWindow;
            Met.Add(window);
        }
        nextTap = Math.Max(understood, Clock.UnscaledTime) + TimeForTap;
    }

    // Nobody leaves the day's gift behind.
    private static Button? AnswerTo(PopupBase window)
    {
        var buttons = window.GameObject.GetAll<Button>().Where(static button => Engine.Taps.CanPress(button.GameObject)).ToList();
        // Whether the player really doesn't want it is asked, too.
        if (window is FlashSaleManager) return buttons.Find(static button => button.Name == "Leave") ?? buttons.Find(static button => button.GameObject.Get<BackButton>() != null);
        return window is DailyBonusController && buttons.Find(static button => button.GameObject.GetInChildren<Label>()?.Text == Localization.Translate("Clam")) is { } claim
            ? claim
            : buttons.FindLast(static button => button.Name == Kit.CloseName || button.Name == "Tap");
    }
}
