/*
 * Gives a chest to a player who comes back after at least 72 hours. Greet measures the absence,
 * gives the gift and presents it in this popup, which Build makes from the chest window with a
 * guest outside on either side. OnEnable runs the guests in and Hide sends them out again; both
 * tell left from right by the sign of a guest's position, so it must never be zero.
 */
namespace Talmoria;

/// <summary>The chest for a player who was away for long: two guests come running with it.</summary>
public sealed class WelcomeBack : BoxReward2020
{
    private const float UsualPlace = 455;
    private const float FromEdge = 115;
    private const float Height = -228;
    private const float Width = 290;
    private const float Outside = 980;
    private const float MoveTime = 0.6f;

    private static readonly TimeSpan LongAbsence = TimeSpan.FromHours(72);

    private readonly List<GameObject> cusController = [];

    /// <summary>Gives a gift to a player who was away for three days; true when there was one.</summary>
    [MapPopup(MapMoment.Greeting, 10)]
    public static bool Greet()
    {
        var away = Moments.Since(StoredSettings.GetText(PlayerPrefKey.TIMEWELCOMEBACK));
        // Written after the old time is read, or the absence would come out as nothing. It is
        // renewed on every call, gift or not.
        StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, Moments.Now);
        // The null check is needed for a player without a noted time, because a comparison with
        // null is false and would let the gift through. Exactly 72 hours are enough.
        if (away is null || away < LongAbsence || !ConnectDB.Read<Dictionary<int, ItemRewardWelcomeback>>("WelcomeBack").TryGetValue(1, out var gift)) return false;
        var grant = new RewardGrant("WELCOMEBACK", "WELCOMEBACK", "WELCOMEBACK");
        DataSyncUtils.ByItself(() => grant.Give(RewardList.Usable(gift.Rewards)));
        Present<WelcomeBack>(grant.Given);
        // Nothing usable in the gift means nothing given, and so false.
        return grant.Given.Count > 0;
    }

    public override NamePopups GetNamePopup() => NamePopups.WelcomeBack;

    public override int GetPriority() => 1;

    public override void Hide()
    {
        base.Hide();
        foreach (var guest in cusController) guest.TweenLocalX(Math.Sign(guest.LocalPosition.X) * Outside, MoveTime).Ease(Ease.InBack);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // On a screen 1280 wide, 640 - 115 = 525 is cut to 455; at 1000 wide the guests stop at
        // 385.
        var place = Math.Min(UsualPlace, Screen.Size.X / 2 - FromEdge);
        // The text gets the room between the guests, whose halves reach inwards from both sides: 2
        // * 455 - 290 = 620, or 480 when they stand at 385.
        About.GameObject.Size = About.GameObject.Size with { X = 2 * place - Width };
        foreach (var guest in cusController)
        {
            guest.TweenLocalX(Math.Sign(guest.LocalPosition.X) * place, MoveTime).Ease(Ease.OutBack);
            guest.TweenScaleY(1.03f, 0.7f).Forever(true);
        }
    }

    [Template("Prefabs/WelcomeBack")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = Build<WelcomeBack>("WelcomeBack/Title", "ui/chest/chest");
        var box = root.Get<WelcomeBack>()!;
        for (var i = 0; i < 2; i++)
        {
            var guest = root.Picture($"feature/news/welcome_back_{i + 1}", i == 0 ? -Outside : Outside, Height, Width).GameObject;
            guest.Index = 2;
            box.cusController.Add(guest);
        }
        return root;
    }
}
