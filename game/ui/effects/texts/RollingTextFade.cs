namespace Talmoria;

/// <summary>Lets the letters of a text appear one after the other, like a wave.</summary>
public sealed class RollingTextFade : Component
{
    /// <summary>Every letter of the last text can be read.</summary>
    public static bool isCompleteText { get; set; }

    public Label txtContent = null!;
    public float FadeSpeed = 23;

    /// <summary>Steps that a letter needs; as many letters are on their way at a time.</summary>
    public int range = 3;

    private float StepTime => 0.25f - 0.01f * FadeSpeed;

    public IEnumerator<Wait> FadeInText()
    {
        isCompleteText = false;
        for (var letter = 0; letter < txtContent.LetterCount; letter++) txtContent.SetLetterAlpha(letter, 0);
        txtContent.Alpha = 1;
        yield return Wait.For(StartRoutine(Roll(1)));
        isCompleteText = true;
    }

    /// <summary>Lets the text vanish and appear again.</summary>
    public IEnumerator<Wait> AnimateVertexColors()
    {
        yield return Wait.For(StartRoutine(Roll(-1)));
        yield return Wait.Seconds(0.5f);
        StartRoutine(FadeInText());
    }

    protected override void OnStart() => StartRoutine(FadeInText());

    protected override void OnDisable() => isCompleteText = false;

    private IEnumerator<Wait> Roll(int direction)
    {
        var part = Math.Max(1, 255 / Math.Max(1, range)) / 255f * direction;
        var end = direction > 0 ? 1 : 0;
        var (first, last) = (0, 0);
        while (first < txtContent.LetterCount)
        {
            for (var letter = first; letter <= last; letter++)
            {
                var alpha = txtContent.IsLetterVisible(letter) ? Math.Clamp(txtContent.LetterAlpha(letter) + part, 0, 1) : end;
                txtContent.SetLetterAlpha(letter, alpha);
                if (alpha == end && letter == first) first++;
            }
            if (first >= txtContent.LetterCount) yield break;
            if (last < txtContent.LetterCount - 1) last++;
            yield return Wait.Seconds(StepTime);
        }
    }

    [OnGameStart]
    private static void Reset() => isCompleteText = false;
}
