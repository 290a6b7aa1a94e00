namespace Talmoria;

/// <summary>Writes the text of its label letter by letter.</summary>
public sealed class TextEffect : Component
{
    private const float LetterTime = 0.015f;

    private Label txt = null!;

    /// <summary>Hidden until everything is written.</summary>
    public GameObject? icon;
    public GameObject? btnOK;

    protected override void OnWake()
    {
        txt = Get<Label>()!;
        txt.VisibleLetters = 0;
        ShowRest(false);
        StartRoutine(PlayText());
    }

    private IEnumerator<Wait> PlayText()
    {
        while (txt.VisibleLetters < txt.LetterCount)
        {
            txt.VisibleLetters++;
            yield return Wait.Seconds(LetterTime);
        }
        txt.VisibleLetters = int.MaxValue;
        ShowRest(true);
    }

    private void ShowRest(bool isWritten)
    {
        icon?.SetActive(isWritten);
        btnOK?.SetActive(isWritten);
    }
}
