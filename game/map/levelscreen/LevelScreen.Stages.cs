namespace Talmoria;

// The three stars of a level and what each of them brings.
public partial class LevelScreen
{
    /// <summary>The bar with the three stages, and what stands there once all are won.</summary>
    public GameObject objProgress = null!;

    private ExtraRound extraRound = null!;

    public ProgressBar ProcessRank = null!;
    public List<Image> LstImgrank = [];

    /// <summary>The key, the card and the gems of each stage.</summary>
    public List<GameObject> LstObjKey = [];

    public List<GameObject> lstObjCard = [];
    public List<GameObject> lstGemRank = [];

    /// <summary>The single gems of the second and the third stage.</summary>
    public GameObject[] lstGemStage2 = [];

    public GameObject[] lstGemStage3 = [];

    /// <summary>The outlines are drawn for larger pictures of key and card.</summary>
    private const float OutlineScale = 0.42f;

    /// <summary>So large they stay clear of the words above them.</summary>
    private const float LargestMark = 1.2f;

    private static bool IsCovered => UpgradeController.Instance != null || InforBoost.Instance != null || GameLoop.Find<ShopController>() != null;

    private StarSteps steps = null!;

    private void ShowStages(int stage)
    {
        steps.Show(stage);
        foreach (var key in LstObjKey) Sparkle(key, true);
        foreach (var card in lstObjCard) Sparkle(card, false);
    }

    private void Sparkle(GameObject mark, bool isKey)
    {
        mark.LocalScale = Vector2.One;
        if (mark.ActiveSelf) StartRoutine(animkeyCard(mark, isKey));
    }

    // A key and a card that wait on the way sparkle in turn.
    private static IEnumerator<Wait> animkeyCard(GameObject mark, bool isKey)
    {
        if (!isKey) yield return Wait.Seconds(0.3f);
        while (true)
        {
            yield return Wait.Until(static () => !IsCovered);
            mark.TweenScale(LargestMark, 0.2f);
            yield return Wait.Seconds(0.6f);
            mark.TweenScale(0.85f, 0.1f).OnDone(() =>
            {
                Effects.Play(isKey ? "key_outline" : "card_outline", mark.Position, mark.Parent!).GameObject.LocalScale = new Vector2(OutlineScale);
                mark.TweenSequence().Then(mark.TweenScale(1.2f, 0.1f)).Then(mark.TweenScale(0.95f, 0.1f)).Then(mark.TweenScale(1, 0.1f));
            });
            yield return Wait.Seconds(isKey ? 2 : 1.7f);
        }
    }
}
