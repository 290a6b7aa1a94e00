namespace Talmoria;

// The three stars of a level and what each of them brings.
public partial class LevelScreen
{
    /// <summary>The bar with the three stages, and what stands there for an extra job.</summary>
    public GameObject objProgress = null!;

    public GameObject objExtraJob = null!;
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

    private static bool IsCovered => UpgradeController.Instance != null || InforBoost.Instance != null || GameLoop.Find<ShopController>() != null;

    private void ShowStages(int stage)
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        var (key, card) = (ConnectDB.GetKeyLevel(level, world), ConnectDB.GetCardLevel(level, world));
        ProcessRank.Value = (_levelStage - 1) * 0.5f;
        for (var i = 0; i < GameConstan.MostStars; i++)
        {
            LstImgrank[i].PictureName = stage > i ? "ui/star" : "ui/star_empty";
            lstGemRank[i].SetActive(stage <= i);
            ShowMark(LstObjKey[i], i + 1 == key && !GameSetting.CheckKeyDone(world, level), true);
            ShowMark(lstObjCard[i], i + 1 == card && !GameSetting.CheckCardDone(world, level), false);
        }
        LoadInfoGem(level);
    }

    private void LoadInfoGem(int level)
    {
        foreach (var (tier, gems) in new[] { (2, lstGemStage2), (3, lstGemStage3) })
        {
            var reward = ConnectDB.Read<Dictionary<int, TableGameplay>>($"GamePlay{GameSetting.IDRestaurant}{tier}").GetValueOrDefault(level)?.RewardGem ?? 0;
            for (var i = 0; i < gems.Length; i++) gems[i].SetActive(i >= gems.Length - reward);
        }
    }

    private void ShowMark(GameObject mark, bool isShown, bool isKey)
    {
        mark.LocalScale = Vector2.One;
        mark.SetActive(isShown);
        if (isShown) StartRoutine(animkeyCard(mark, isKey));
    }

    // A key and a card that wait on the way sparkle in turn.
    private static IEnumerator<Wait> animkeyCard(GameObject mark, bool isKey)
    {
        if (!isKey) yield return Wait.Seconds(0.3f);
        while (true)
        {
            yield return Wait.Until(static () => !IsCovered);
            mark.TweenScale(1.45f, 0.2f);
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
