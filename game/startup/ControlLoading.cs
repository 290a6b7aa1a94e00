namespace Talmoria;

/// <summary>Shows a tip for players and another one every two seconds; none comes again before all others were seen, also not at the next loading.</summary>
public sealed class ControlLoading : Component
{
    private const int Tips = 31;
    private const float TipTime = 2;

    /// <summary>Speaks of the donuts on the picture.</summary>
    private const int OfDonuts = 30;

    private static readonly List<int> waiting = [];

    private static int ran;

    public Label tip { get; set; } = null!;

    /// <summary>The present tip, in the language of now.</summary>
    public static string Text => Localization.Translate($"Tips/Tip{ran}");

    /// <summary>Turns to another tip that fits the picture beside it.</summary>
    public static void ChooseNext(bool showsDonuts)
    {
        bool Fits(int tip) => showsDonuts || tip != OfDonuts;
        if (!waiting.Exists(Fits))
        {
            int[] others = [.. Enumerable.Range(1, Tips).Where(static tip => tip != ran)];
            Chance.Shuffle(others);
            waiting.Clear();
            waiting.AddRange(others);
        }
        ran = waiting.Find(Fits);
        waiting.Remove(ran);
    }

    public void ResetText() => tip.Text = Text;

    protected override void OnEnable() => StartRoutine(ShowTips());

    private IEnumerator<Wait> ShowTips()
    {
        while (true)
        {
            ChooseNext(GameSetting.IDRestaurant <= 1);
            ResetText();
            yield return Wait.Real(TipTime);
        }
    }

    // As if the last one had been shown before.
    [OnGameStart]
    private static void Reset()
    {
        waiting.Clear();
        ran = Tips;
    }
}
