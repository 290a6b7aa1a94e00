namespace Talmoria;

/// <summary>The three stars of a level as steps of a way, and what each of those that are still to come brings.</summary>
public sealed class StarSteps : Component
{
    private const float StepLength = 185;
    private const float StarSize = 72;
    private const float NextSize = 92;

    public ProgressBar Bar { get; private set; } = null!;

    public List<Image> Stars { get; } = [];

    public List<GameObject> Keys { get; } = [];

    public List<GameObject> Cards { get; } = [];

    public List<GameObject> Gems { get; } = [];

    public GameObject[] GemsOfSecond { get; private set; } = [];

    public GameObject[] GemsOfThird { get; private set; } = [];

    /// <summary>The smaller the whole is drawn, the larger its rewards must be.</summary>
    public static StarSteps Create(GameObject parent, float x, float y, float rewards = 1) => parent.Area("Stages", x, y, 0, 0).Add<StarSteps>(steps =>
    {
        var root = steps.GameObject;
        steps.Bar = root.Progress(0, -6, 400).Bar;
        for (var i = 0; i < GameConstan.MostStars; i++)
        {
            var place = (i - 1) * StepLength;
            steps.Stars.Add(root.Picture("ui/star_empty", place, 0, StarSize));
            steps.Keys.Add(root.Picture("ui/reward/key", place + 42, 15, 36 * rewards).GameObject);
            steps.Cards.Add(root.Picture("ui/reward/card", place + 42, -17, 32 * rewards).GameObject);
            steps.Gems.Add(root.Area("Gems", place - 40, -15, 0, 0));
        }
        steps.GemsOfSecond = [steps.Gem(1, 0, rewards)];
        steps.GemsOfThird = [steps.Gem(2, -20, rewards), steps.Gem(2, 0, rewards)];
    });

    /// <summary>Shows the current level with so many stars won; the next one has a golden frame.</summary>
    public void Show(int won)
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        Bar.Value = Math.Min(won, GameConstan.MostStars - 1) * 0.5f;
        for (var i = 0; i < GameConstan.MostStars; i++)
        {
            Stars[i].PictureName = won > i ? "ui/star" : won == i ? "stage/star_place" : "ui/star_empty";
            Stars[i].GameObject.Size = new Vector2(won == i ? NextSize : StarSize);
            Gems[i].SetActive(won <= i);
            Keys[i].SetActive(won <= i && i + 1 == ConnectDB.GetKeyLevel(level, world));
            Cards[i].SetActive(won <= i && i + 1 == ConnectDB.GetCardLevel(level, world));
        }
        foreach (var (tier, gems) in new[] { (2, GemsOfSecond), (3, GemsOfThird) })
        {
            var reward = ConnectDB.Read<Dictionary<int, TableGameplay>>($"GamePlay{GameSetting.IDRestaurant}{tier}").GetValueOrDefault(level)?.RewardGem ?? 0;
            for (var i = 0; i < gems.Length; i++) gems[i].SetActive(i >= gems.Length - reward);
        }
    }

    private GameObject Gem(int step, float x, float scale) => Gems[step].Picture("ui/reward/gem", x * scale, 0, 32 * scale).GameObject;
}
