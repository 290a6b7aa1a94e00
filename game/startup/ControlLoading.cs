namespace Talmoria;

/// <summary>Shows a tip for players and another one every two seconds; never the same one twice in a row, also not at the next loading.</summary>
public sealed class ControlLoading : Component
{
    private const int Tips = 31;
    private const float TipTime = 2;

    private static int ran;

    public Label tip { get; set; } = null!;

    /// <summary>The present tip, in the language of now.</summary>
    public static string Text => Localization.Translate($"Tips/Tip{ran}");

    /// <summary>Turns to another tip.</summary>
    public static void ChooseNext()
    {
        var next = Chance.Range(1, Tips);
        ran = next < ran ? next : next + 1;
    }

    public void ResetText() => tip.Text = Text;

    protected override void OnEnable() => StartRoutine(ShowTips());

    private IEnumerator<Wait> ShowTips()
    {
        while (true)
        {
            ChooseNext();
            ResetText();
            yield return Wait.Real(TipTime);
        }
    }

    // As if the last one had been shown before.
    [OnGameStart]
    private static void Reset() => ran = Tips;
}
