using System.Globalization;

namespace Talmoria;

/// <summary>The three rounds of a level, a ticket for each: its star, its own goal and what it brings. The next one shines.</summary>
public sealed class StarSteps : Component
{
    private const float GlowOfNext = 8;
    private const float Step = 173;
    private const float StarSize = 64;
    private const float StarX = -50;

    /// <summary>The middle of what stands beside the star.</summary>
    private const float FactsX = 24;

    private const float GoalY = 18;
    private const float LaterWidth = 84;
    private const float LaterHeight = 42;
    private const float RewardsY = -20;
    private const float RewardSize = 30;
    private const float RewardStep = 24;

    private static readonly Vector2 TicketSize = new(164, 92);

    private readonly List<Image> tickets = [];
    private readonly List<GameObject> goals = [];
    private readonly List<Image> goalPictures = [];
    private readonly List<Label> goalNumbers = [];
    private readonly List<GameObject> ticks = [];

    /// <summary>Each later star is a round of its own, with another goal.</summary>
    private readonly List<GameObject> laters = [];

    /// <summary>The way behind the tickets.</summary>
    public ProgressBar Bar { get; private set; } = null!;

    public List<Image> Stars { get; } = [];

    public List<GameObject> Keys { get; } = [];

    public List<GameObject> Cards { get; } = [];

    public List<GameObject> Gems { get; } = [];

    public GameObject[] GemsOfSecond { get; private set; } = [];

    public GameObject[] GemsOfThird { get; private set; } = [];

    public static StarSteps Create(GameObject parent, float x, float y) => parent.Area("Stages", x, y, 0, 0).Add<StarSteps>(static steps =>
    {
        steps.Bar = steps.GameObject.Progress(0, 0, 2 * Step).Bar;
        for (var i = 0; i < GameConstan.MostStars; i++) steps.AddTicket(i);
        steps.GemsOfSecond = [steps.Gem(1)];
        steps.GemsOfThird = [steps.Gem(2), steps.Gem(2)];
    });

    /// <summary>Shows the current level with so many stars won.</summary>
    public void Show(int won)
    {
        Bar.Value = Math.Min(won, GameConstan.MostStars - 1) * 0.5f;
        for (var i = 0; i < GameConstan.MostStars; i++) Fill(i, won);
    }

    private static float PlaceOf(int round) => (round - 1) * Step;

    private void Fill(int i, int won)
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        var asked = ConnectDB.RoundOf(GameSetting.IDRestaurant, level, i + 1);
        var isWon = i < won;
        tickets[i].PictureName = isWon ? "ui/panel/row" : i == won ? "ui/panel/cell_shining" : "ui/panel/row_dim";
        tickets[i].GameObject.Size = TicketSize + new Vector2(i == won ? 2 * GlowOfNext : 0);
        Stars[i].PictureName = isWon ? "ui/star" : i == won ? "stage/star_place" : "ui/star_empty";
        ticks[i].SetActive(isWon);
        goals[i].SetActive(i == won && asked != null);
        laters[i].SetActive(i > won);
        if (asked != null) (goalPictures[i].PictureName, goalNumbers[i].Text) = (GoalLine.PictureOf(asked.Type), asked.Goal.ToString(CultureInfo.InvariantCulture));
        Gems[i].SetActive(!isWon);
        Keys[i].SetActive(!isWon && i + 1 == ConnectDB.GetKeyLevel(level, world));
        Cards[i].SetActive(!isWon && i + 1 == ConnectDB.GetCardLevel(level, world));
        GameObject[] gems = i switch { 1 => GemsOfSecond, 2 => GemsOfThird, _ => [] };
        for (var gem = 0; gem < gems.Length; gem++) gems[gem].SetActive(gem < asked?.RewardGem);
        GameObject[] rewards = [.. gems.Append(Keys[i]).Append(Cards[i]).Where(static reward => reward.ActiveSelf)];
        for (var place = 0; place < rewards.Length; place++) rewards[place].AnchoredPosition = new Vector2(FactsX + (place - (rewards.Length - 1) / 2f) * RewardStep, RewardsY);
    }

    private void AddTicket(int round)
    {
        tickets.Add(GameObject.Fill("ui/panel/row", PlaceOf(round), 0, TicketSize.X, TicketSize.Y, 0.8f));
        var ticket = tickets[^1].GameObject;
        Stars.Add(ticket.Picture("ui/star_empty", StarX, 2, StarSize));
        var goal = ticket.Area("Goal", FactsX, GoalY, 0, 0);
        var number = goal.Text("", 18, 1, 64, 36, 28, "Brown");
        goals.Add(goal);
        goalNumbers.Add(number);
        goalPictures.Add(goal.Icon("ui/level/goal_coins", 0, 0, 36, 36));
        goalPictures[^1].GameObject.Add<IconBeforeText>(icon => (icon.Text, icon.Distance) = (number, 20));
        laters.Add(ticket.Term("Result/NewChallenge", FactsX + 4, GoalY, LaterWidth, LaterHeight, 18).GameObject);
        ticks.Add(ticket.Icon("ui/level/tick", FactsX, 2, 48, 48).GameObject);
        Gems.Add(ticket.Area("Gems", 0, 0, 0, 0));
        Keys.Add(ticket.Picture("ui/reward/key", 0, 0, RewardSize).GameObject);
        Cards.Add(ticket.Picture("ui/reward/card", 0, 0, RewardSize).GameObject);
    }

    private GameObject Gem(int round) => Gems[round].Picture("ui/reward/gem", 0, 0, RewardSize).GameObject;
}
