namespace Talmoria;

// The cook and what she says.
public sealed partial class TutorialManage
{
    private const float CookScale = 0.54f;
    private const float CookRoom = 320;
    private const float LetterTime = 0.015f;

    /// <summary>Whoever taps on quickly while the cook begins to speak hasn't heard her yet.</summary>
    private const float LeastHearing = 0.6f;
    private const float LongestSilence = 1;

    /// <summary>What she tells with a worried face.</summary>
    private static readonly HashSet<string> BadNews = ["Tut/L10_1", "Tut/L12_1", "Tut/Burn_0", "Tut/NeedMoreTime_0", "Tut/NeedMoreCus_0"];

    /// <summary>Beside the text there is only room for her head.</summary>
    private static readonly string[] Arms = ["arm_l", "fore_l", "hand_l", "arm_r", "fore_r", "hand_r"];

    private GameObject bubble = null!;
    private GameObject? spokenOf;
    private Vector2 spokenAt;
    private Vector2 laidOutFor;
    private BubbleShape form = BubbleShape.Wide;
    private Image sheet = null!;
    private GameObject window = null!;
    private Rig cook = null!;
    private Label txtTutorial = null!;
    private GameObject tapToContinue = null!;
    private UIEffect ending = null!;
    private PressArea words = null!;
    private PressArea face = null!;
    private double heardFrom;
    private bool isSilent;
    private Vector2 usualPlace;

    /// <summary>She waits until what she speaks of has come to rest, but no longer than this.</summary>
    private double speaksAtLatest;

    /// <summary>
    /// Lets the cook say something; the place is that of the bubble's middle unless she would hide there what she speaks of, and the term tells whether
    /// it is bad news.
    /// </summary>
    public TutorialManage SetConversation(Vector2 position, string message, bool canTap, string term = "", GameObject? about = null)
    {
        heardFrom = Clock.UnscaledTime + LeastHearing;
        speaksAtLatest = Clock.UnscaledTime + LongestSilence;
        bubble.SetActive(true);
        // In a kitchen all stations stay in reach.
        words.Enabled = face.Enabled = GameManage.Instance == null;
        spokenOf = about;
        txtTutorial.Text = message;
        Tweens.KillAll(txtTutorial.GameObject);
        txtTutorial.VisibleLetters = 0;
        tapToContinue.SetActive(false);
        ending.Enabled = canTap;
        PlaceBubble(usualPlace = position);
        Tweens.KillAll(bubble);
        bubble.LocalScale = Vector2.Zero;
        isSilent = true;
        var isBad = BadNews.Contains(term);
        cook.SetAnimation(isBad ? "popup lose loop" : "say");
        cook.SetPicture("mouth", isBad ? "characters/cook_mouth_sad" : null);
        return this;
    }

    public bool IsSpeaking => bubble.ActiveSelf;

    /// <summary>She speaks, and is seen beside what she says.</summary>
    public bool IsCookSeen => IsSpeaking && window.ActiveSelf;

    /// <summary>She has something to teach in a window that opens now. What she says at that moment is about things behind it, and ends there.</summary>
    public bool ComesAlong => isTutorial && !IsSpeaking;

    /// <summary>She speaks of something in this window.</summary>
    public bool SpeaksIn(GameObject window) => IsSpeaking && Alive(spokenOf) && spokenOf.IsBelow(window);

    // A tap on her or on what she says is for her, and never for what lies behind.
    private void HearOut()
    {
        if (HoldsTaps) panelBlock.Click?.Invoke();
    }

    // The bubble has its form and place before the first word.
    private void BeginToSpeak()
    {
        isSilent = false;
        PlaceBubble(usualPlace);
        bubble.LocalScale = new Vector2(0.6f);
        bubble.TweenScale(1, 0.35f).Ease(Ease.OutBack).RealTime();
        var letters = txtTutorial.LetterCount;
        txtTutorial.GameObject.TweenInt(0, letters, letters * LetterTime, written => txtTutorial.VisibleLetters = written).Ease(Ease.Linear).RealTime().OnDone(FallSilent);
    }

    // Worries stay on her face.
    private void FallSilent()
    {
        if (cook.Animation == "say") cook.SetAnimation("idle");
    }

    private void PlaceBubble(Vector2 usual)
    {
        laidOutFor = Screen.Size;
        // She may be there already, looking over the awning of her shop.
        IDrawnCook?[] screens = [UpgradeController.Instance, SeasonPassControl.Instance, BonusPassController.instance];
        var drawn = Alive(spokenOf) ? Array.Find(screens, screen => screen?.CanSpeakOf(spokenOf) == true) : null;
        window.SetActive(drawn == null);
        // She has come nearer from her place on the map.
        ManageLevel.Instance?.Cook?.SetActive(drawn != null);
        sheet.PictureName = drawn == null ? "ui/panel/dialog" : "ui/panel/say";
        sheet.GameObject.LocalScale = new Vector2(drawn is UpgradeController ? -1 : 1, 1);
        (form, var middle) = drawn != null ? PlaceFor(drawn)
            : Alive(spokenOf) ? SpeakingPlace.For(spokenOf, HoleAround(spokenOf), usual, txtTutorial)
            : (BubbleShape.Wide, BubbleShape.Wide.OnScreen(usual));
        bubble.AnchoredPosition = middle;
        bubble.Size = sheet.GameObject.Size = form.Size;
        window.AnchoredPosition = form.Cook;
        foreach (var part in Arms) cook.SetPicture(part, form.IsTall ? null : "");
        (txtTutorial.GameObject.AnchoredPosition, txtTutorial.GameObject.Size) = (form.Text, form.TextSize);
        tapToContinue.AnchoredPosition = form.Hint;
        tapToContinue.Get<Label>()!.Style = form.IsHintInside ? "Ink" : "Plum";
        face.GameObject.AnchoredPosition = new Vector2(form.Cook.X, (form.Size.Y + form.CookHeight) / 2);
        face.GameObject.Size = new Vector2(BubbleShape.CookWidth, form.CookHeight);
    }

    // The line that tells how to go on stands in the bubble, which usually grows downwards for it: above it lies what the player owns.
    private (BubbleShape Shape, Vector2 Middle) PlaceFor(IDrawnCook drawn)
    {
        var shape = ending.Enabled ? drawn.Bubble.WithHint : drawn.Bubble;
        var growth = new Vector2(0, (shape.Size.Y - drawn.Bubble.Size.Y) / 2);
        return (shape, drawn.PlaceOfSpeech + (shape.GrowsUp ? growth : -growth));
    }

    private void BuildConversation(GameObject root)
    {
        bubble = root.Area("Conversation", 0, 0, 0, 0);
        words = bubble.Add<PressArea>(press => press.Click = HearOut);
        face = bubble.Area("Face", 0, 0, 0, 0).Add<PressArea>(press => press.Click = HearOut);
        sheet = bubble.Fill("ui/panel/dialog", 0, 0, 0, 0);
        window = bubble.Area("Cook", 0, 0, 300, CookRoom);
        window.Pivot = new Vector2(0.5f, 0.5f);
        cook = window.Area("Rig", 0, -CookRoom / 2 - 92, 1, 1).Add<Rig>(rig => (rig.DataName, rig.StartingAnimation, rig.TakesTaps) = ("characters/cook", "idle", false));
        cook.GameObject.Add<UICharacterHandle>();
        cook.GameObject.LocalScale = new Vector2(CookScale);
        window.Add<Clip>();
        txtTutorial = bubble.Text("", 0, 0, BubbleShape.Wide.TextSize.X, BubbleShape.Wide.TextSize.Y, 27);
        tapToContinue = bubble.Term("TaptoContinue", 0, 0, 260, 34, 21, "Plum").GameObject;
        ending = bubble.Add<UIEffect>(ending => (ending.txtComplete, ending.textutorial, ending.btnNext, ending.Enabled) = (txtTutorial, txtTutorial, tapToContinue, false));
    }

    private void ClearConversation()
    {
        ending.Enabled = false;
        heardFrom = 0;
        bubble.SetActive(false);
        ManageLevel.Instance?.Cook?.SetActive(true);
    }
}
