namespace Talmoria;

/// <summary>Shows the button that leads on when a dialog has been written out.</summary>
public sealed class UIEffect : Component
{
    private const float LetterTime = 0.02f;
    private const float LongestWait = 1;

    private static Instance<UIEffect> present;

    public static UIEffect? instance => present.Value;

    /// <summary>Where the text appears, and where it comes from.</summary>
    public Label txtComplete = null!;
    public Label textutorial = null!;
    public GameObject btnNext = null!;
    public GameObject? btnSkip;

    /// <summary>The text that is waited for.</summary>
    public string story = "";
    public bool completetext;

    protected override void OnEnable()
    {
        present.Set(this);
        completetext = false;
        StartRoutine(PlayText());
    }

    // However the text is written, the player can go on a second after it should have been.
    private IEnumerator<Wait> PlayText()
    {
        yield return Wait.Seconds(0.3f);
        story = textutorial.Text;
        var latest = Clock.Time + textutorial.LetterCount * LetterTime + LongestWait;
        yield return Wait.Until(() => txtComplete.Text == story && txtComplete.VisibleLetters >= txtComplete.LetterCount || Clock.Time >= latest);
        completetext = true;
        btnNext.SetActive(true);
    }
}
