namespace Talmoria;

// The cook and what she says.
public sealed partial class TutorialManage
{
    private const float CookScale = 0.54f;
    private const float CookRoom = 320;
    private const float LetterTime = 0.015f;

    /// <summary>Whoever taps on quickly while the cook begins to speak hasn't heard her yet.</summary>
    private const float LeastHearing = 0.6f;

    /// <summary>What she tells with a worried face.</summary>
    private static readonly HashSet<string> BadNews = ["Tut/L10_1", "Tut/L12_1", "Tut/Burn_0", "Tut/NeedMoreTime_0", "Tut/NeedMoreCus_0"];

    /// <summary>Beside the text there is only room for her head.</summary>
    private static readonly string[] Arms = ["arm_l", "fore_l", "hand_l", "arm_r", "fore_r", "hand_r"];

    private GameObject bubble = null!;
    private GameObject? spokenOf;
    private Vector2 spokenAt;
    private Vector2 laidOutFor;
    private Image sheet = null!;
    private GameObject window = null!;
    private Rig cook = null!;
    private Label txtTutorial = null!;
    private GameObject tapToContinue = null!;
    private UIEffect ending = null!;
    private PressArea words = null!;
    private PressArea face = null!;
    private double heardFrom;

    /// <summary>Lets the cook say something; the place is that of the bubble's middle unless she would hide there what she speaks of, and the term tells whether it is bad news.</summary>
    public TutorialManage SetConversation(Vector2 position, string message, bool canTap, string term = "", GameObject? about = null)
    {
        var isNew = !bubble.ActiveSelf;
        heardFrom = Clock.UnscaledTime + LeastHearing;
        bubble.SetActive(true);
        // In a kitchen all stations stay in reach.
        words.Enabled = face.Enabled = GameManage.Instance == null;
        spokenOf = about;
        txtTutorial.Text = message;
        PlaceBubble(position);
        WriteOut();
        tapToContinue.SetActive(false);
        ending.Enabled = canTap;
        var isBad = BadNews.Contains(term);
        cook.SetAnimation(isBad ? "popup lose loop" : "say");
        cook.SetPicture("mouth", isBad ? "characters/cook_mouth_sad" : null);
        if (!isNew) return this;
        Tweens.KillAll(bubble);
        bubble.LocalScale = new Vector2(0.6f);
        bubble.TweenScale(1, 0.35f).Ease(Ease.OutBack).RealTime();
        return this;
    }

    public bool IsSpeaking => bubble.ActiveSelf;

    /// <summary>She speaks, and is seen beside what she says.</summary>
    public bool IsCookSeen => IsSpeaking && window.ActiveSelf;

    // A tap on her or on what she says is for her, and never for what lies behind.
    private void HearOut()
    {
        if (HoldsTaps) panelBlock.Click?.Invoke();
    }

    private void WriteOut()
    {
        var letters = txtTutorial.LetterCount;
        txtTutorial.VisibleLetters = 0;
        Tweens.KillAll(txtTutorial.GameObject);
        txtTutorial.GameObject.TweenInt(0, letters, letters * LetterTime, written => txtTutorial.VisibleLetters = written).Ease(Ease.Linear).RealTime();
    }

    private void PlaceBubble(Vector2 usual)
    {
        laidOutFor = Screen.Size;
        // She may be there already, looking over the awning of her shop.
        IDrawnCook?[] screens = [UpgradeController.Instance, SeasonPassControl.Instance];
        var drawn = Alive(spokenOf) ? Array.Find(screens, screen => screen?.CanSpeakOf(spokenOf) == true) : null;
        window.SetActive(drawn == null);
        // She has come nearer from her place on the map.
        ManageLevel.Instance?.Cook?.SetActive(drawn != null);
        sheet.PictureName = drawn == null ? "ui/panel/dialog" : "ui/panel/say";
        sheet.GameObject.LocalScale = new Vector2(drawn is UpgradeController ? -1 : 1, 1);
        var (shape, middle) = drawn != null ? (drawn.Bubble, drawn.PlaceOfSpeech) : Alive(spokenOf) ? SpeakingPlace.For(spokenOf, HoleAround(spokenOf), usual, txtTutorial) : (BubbleShape.Wide, BubbleShape.Wide.OnScreen(usual));
        bubble.AnchoredPosition = middle;
        bubble.Size = sheet.GameObject.Size = shape.Size;
        window.AnchoredPosition = shape.Cook;
        foreach (var part in Arms) cook.SetPicture(part, shape.IsTall ? null : "");
        (txtTutorial.GameObject.AnchoredPosition, txtTutorial.GameObject.Size) = (shape.Text, shape.TextSize);
        tapToContinue.AnchoredPosition = shape.Hint;
        face.GameObject.AnchoredPosition = new Vector2(shape.Cook.X, (shape.Size.Y + shape.CookHeight) / 2);
        face.GameObject.Size = new Vector2(BubbleShape.CookWidth, shape.CookHeight);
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
