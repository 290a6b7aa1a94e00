namespace Talmoria;

/// <summary>Lets balloons with coins or gems drift over the map near the player's level, as long as there are videos for them today.</summary>
public sealed class ManageAdsButtonMap : Component
{
    private const int Balloons = 2;
    private const int Tries = 200;
    private const int Reach = 1500;
    private const float Apart = 350;
    private const float NearSight = 200;

    /// <summary>What opens next tells of it in a bubble.</summary>
    private const float NearBubble = 340;
    private const int Lowest = 100;

    /// <summary>Above it a balloon would fly behind the counters.</summary>
    public const int Highest = 200;

    /// <summary>A balloon drifts by up to 150 to each side.</summary>
    private const float NearCook = 250;

    private const float Drift = 150;
    private const float HalfWidth = 60;

    /// <summary>The columns of buttons at the edges of the screen.</summary>
    private const float Buttons = 110;

    private static Instance<ManageAdsButtonMap> instance;

    private readonly List<GameObject> lstClonebtnAds = [];

    public static ManageAdsButtonMap? Instance => instance.Value;

    /// <summary>1 when they fly.</summary>
    public static int OpenAdsButton { get; set; }

    /// <summary>The balloon that has flown longest.</summary>
    public AdsButton? First => lstClonebtnAds.Find(Alive)?.Get<AdsButton>();

    /// <summary>Lets the first balloons of the day fly, if there are videos for them.</summary>
    public void InitAdsButton()
    {
        if (OpenAdsButton == 0 || GameSetting.LeftWatchAds == 0) return;
        ConnectDB.LoadRewardWatchAdsRate();
        for (var i = 0; i < Math.Min(Balloons, GameSetting.LeftWatchAds); i++) Add(i == 0 || IsLucky);
    }

    /// <summary>Replaces a balloon that was used by another one, unless those that still fly need all that is left of today's videos.</summary>
    public void InitAdsButton(GameObject used)
    {
        if (GameSetting.LeftWatchAds >= lstClonebtnAds.Count) Add(IsLucky);
        lstClonebtnAds.Remove(used);
        if (GameSetting.LeftWatchAds == 0) ClearlstCloneAdsBtn();
    }

    public void ClearlstCloneAdsBtn()
    {
        foreach (var balloon in lstClonebtnAds) balloon.Destroy();
        lstClonebtnAds.Clear();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnStart() => InitAdsButton();

    protected override void OnDestroy() => instance.Clear(this);

    private static bool IsLucky => Chance.Range(0, 100) < GameSetting.PercentGemAds;

    private void Add(bool hasGems)
    {
        if (SetPositionAdsButton() is { } place) lstClonebtnAds.Add(AdsButton.Create(GameObject, place, hasGems));
    }

    // Without a free place there is no balloon.
    private Vector2? SetPositionAdsButton()
    {
        if (ManageLevel.Instance is not { } levels || levels.NodeOf(GameData.OnGetLevel(0)) is not { } level) return null;
        for (var i = 0; i < Tries; i++)
        {
            var place = new Vector2(level.LocalPosition.X + Chance.Range(-Reach, Reach), Chance.Range(Lowest, Highest));
            if (CheckPositionAdsButton(levels, place)) return place;
        }
        return null;
    }

    private static float RoomOf(ManageLevel levels, MapSight sight) => sight == levels.Gate || sight == levels.BehindGate ? NearBubble : NearSight;

    // Neither over a level, a building or the cook, nor beside another balloon, nor beyond the ends of the path.
    private bool CheckPositionAdsButton(ManageLevel levels, Vector2 place) =>
        place.X > levels.NodeOf(1)!.LocalPosition.X && place.X < levels.NodeOf(levels.Nodes.Count)!.LocalPosition.X
        && !IsBehindButtons(place.X) && !lstClonebtnAds.Exists(balloon => Alive(balloon) && Math.Abs(balloon.LocalPosition.X - place.X) < Apart)
        && (levels.Cook is not { } cook || Math.Abs(cook.LocalPosition.X - place.X) > NearCook)
        && !levels.Sights.Exists(sight => Math.Abs(sight.Figure.GameObject.LocalPosition.X - place.X) < RoomOf(levels, sight))
        && !levels.Nodes.Values.Any(node => Math.Abs(node.LocalPosition.X - place.X) < 100 && node.LocalPosition.Y - place.Y is > -160 and < 160);

    /// <summary>Whether a balloon there would lie under the buttons beside the map, where the map stands now.</summary>
    public static bool IsUnderButtons(float x) => CameraMapManager.Instance.View is var view && Math.Abs(x - view.Center.X) > view.Width / 2 - Buttons - HalfWidth;

    // It flies well in the middle of what is seen, or waits beyond it.
    private static bool IsBehindButtons(float x)
    {
        var view = CameraMapManager.Instance.View;
        var fromMiddle = Math.Abs(x - view.Center.X);
        return fromMiddle > view.Width / 2 - Buttons - Drift - HalfWidth && fromMiddle < view.Width / 2 + Drift + HalfWidth;
    }

    [OnGameStart]
    private static void Reset() => OpenAdsButton = 0;
}
