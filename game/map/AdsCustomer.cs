namespace Talmoria;

/// <summary>A customer who stands beside the player's level and has hearts to offer for a video, once a day, when some are missing.</summary>
public sealed class AdsCustomer : Component
{
    private const int FirstLevel = 12;
    private const float Scale = 0.27f;
    private const float LookEvery = 2;
    private const float ArriveTime = 0.4f;

    private static readonly string[] Customers = ["gardener", "girl", "captain", "rocker", "grandma", "jogger", "builder"];

    private GameObject figure = null!;

    /// <summary>Whether there is something to offer.</summary>
    public static bool IsOn =>
        GameData.OnGetLevel(1) >= FirstLevel && !StoredSettings.Has(PlayerPrefKey.ADS_CUSTOMER) && AllAdsController.IsRewardedReady
        && GameConstan.GetHeart() < GameConstan.maxHeart && ManagerHeart.Instance is not { isActiveinfinityHeart: true };

    /// <summary>Who stands there today.</summary>
    public static string Person => "characters/" + Customers[Clock.Now.DayOfYear % Customers.Length];

    public static AdsCustomer Create(GameObject parent) => parent.Area("Customer", 0, 0, 80, 120).Add<AdsCustomer>(static customer =>
    {
        var root = customer.GameObject;
        customer.figure = root.Area("Figure", 0, 0, 1, 1);
        var person = customer.figure.Figure(Person, "happy", Scale);
        person.TakesTaps = false;
        var bubble = customer.figure.Area("Bubble", 0, 122, 1, 1);
        AnimbubbleFree.AddTo(bubble);
        bubble.Fill("ui/panel/tooltip", 0, 0, 62, 62, 0.55f);
        bubble.Picture("ui/reward/heart_infinite", 0, 3, 44);
        customer.figure.Area("Tap", 0, 60, 90, 160).Add<PressArea>(static area => area.Click = Offer);
        customer.figure.SetActive(false);
    });

    protected override void OnStart() => Repeat(Look, LookEvery, LookEvery);

    private static void Offer()
    {
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupCustomerAds();
    }

    private void Look()
    {
        if (IsOn == figure.ActiveSelf) return;
        figure.SetActive(IsOn && Stand());
        if (!figure.ActiveSelf) return;
        figure.LocalScale = Vector2.Zero;
        figure.TweenScale(1, ArriveTime).Ease(Ease.OutBack);
    }

    // On the way to the next level; after the last one, and where a gate bars the way, on the way back.
    private bool Stand()
    {
        if (ManageLevel.Instance is not { } levels) return false;
        var level = GameData.OnGetLevel(0);
        var last = levels.Gate.Level == level ? level - 1 : level;
        var next = last == level ? levels.NodeOf(level + 1) : null;
        if (levels.NodeOf(last) is not { } here || (next ?? levels.NodeOf(last - 1)) is not { } there) return false;
        GameObject.LocalPosition = (here.LocalPosition + there.LocalPosition) / 2;
        return true;
    }
}
