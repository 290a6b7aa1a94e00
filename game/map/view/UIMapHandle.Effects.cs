using System.Globalization;

namespace Talmoria;

// What flies and falls on the map: gifts after a long absence, gems for the piggy bank, and the numbers of new levels.
public sealed partial class UIMapHandle
{
    private const string LastVisit = PlayerPrefKey.TIMEWELCOMEBACK;
    private const float KeyCardTime = 4.2f;
    private const float UnlockTime = 1.8f;
    private const float BadgeHeight = 100;
    private const float BadgeDrop = 140;

    private static readonly TimeSpan LongAbsence = TimeSpan.FromHours(72);

    /// <summary>Keeps taps away, unless something is open that the player has to answer.</summary>
    public void SetBlock()
    {
        if (BoxReward2020.Instance == null) imgOvelay?.SetActive(true);
    }

    /// <summary>Keeps taps away while something opens that brings a popup; they only hurry it.</summary>
    public void Watch(float seconds)
    {
        SetBlock();
        Hurry.For(this, seconds);
        Delay(() => imgOvelay?.SetActive(false), seconds);
    }

    /// <summary>Gives a gift to a player who was away for three days; true when there was one.</summary>
    public bool SetTimeWelcomeback()
    {
        var stored = StoredSettings.GetText(LastVisit);
        var last = DateTime.MinValue;
        if (stored.Length > 0 && !GameSetting.TryParseExactFormat(stored, out last)) return false;
        StoredSettings.SetText(LastVisit, GameSetting.ConvertTimeToString(Clock.UtcNow));
        if (stored.Length == 0 || Clock.UtcNow - last < LongAbsence || !ConnectDB.Read<Dictionary<int, ItemRewardWelcomeback>>("WelcomeBack").TryGetValue(1, out var gift)) return false;
        var grant = new RewardGrant("WELCOMEBACK", "WELCOMEBACK", "WELCOMEBACK");
        foreach (var (type, quantity) in gift.Rewards) grant.Give(type, quantity);
        imgOvelay?.SetActive(false);
        BoxReward2020.Present(grant.Given, chest: WelcomeBack.Chest);
        return grant.Given.Count > 0;
    }

    /// <summary>Shows how new levels open, up to the next gate.</summary>
    public void EffectNewLanding(int idLevel, int CountLevelOpen) => Hurry.While(StartRoutine(DelayEffectUnlock(idLevel, CountLevelOpen)));

    private static IEnumerator<Wait> IESetVariableEffectKeyCard()
    {
        if (!GameSetting.isEffectKeyCard) yield break;
        yield return Wait.Seconds(KeyCardTime);
        GameSetting.isEffectKeyCard = false;
    }

    private IEnumerator<Wait> DelayEffectUnlock(int idLevel, int countLevelOpen)
    {
        imgOvelay?.SetActive(true);
        GameSetting.SetlevelKey();
        StartRoutine(DelayAnimEffect(idLevel, countLevelOpen));
        yield return Wait.Seconds(UnlockTime);
        ObjectMap.Instance?.CheckShowObjectTutorialBoost();
        // Whatever comes next, the map can be touched again.
        imgOvelay?.SetActive(false);
        if (GameSetting.IDWorldMap > 1)
        {
            if (KeyLock.IsClosed(GameSetting.IDWorldMap)) yield break;
            if (GameData.OnGetLevel(0) == 1 && MoreTutorialBase.Begin(TypeMoreTutorial.TutorialNewCoin)) yield break;
        }
        ManageLevel.isBreakLevelDifferentGroup = true;
        EventDispatcher.Instance.Dispatch(EventName.InitGift, null);
        RefreshShowPopup();
    }

    // A badge with its number falls onto each new level, which then shows its open look.
    private IEnumerator<Wait> DelayAnimEffect(int idLevel, int countLevelOpen)
    {
        if (GameSetting.GetKeyUnlock() != idLevel || ManageLevel.Instance is not { } path) yield break;
        var (first, last) = (Math.Max(1, idLevel - countLevelOpen + 1), Math.Min(idLevel, path.Nodes.Count));
        path.ReUpdateUI(first);
        for (var level = first; level <= last; level++)
        {
            if (path.NodeOf(level)?.Get<DragSelectLevel>() is not { } node) continue;
            AudioManage.instance.PlayButtonNormalClick();
            DropBadge(node);
            yield return Wait.Seconds(0.1f);
        }
    }

    private static void DropBadge(DragSelectLevel node)
    {
        var badge = node.GameObject.Picture("map/marker_new", 0, BadgeHeight + BadgeDrop).GameObject;
        badge.Pivot = new Vector2(0.5f, 0);
        badge.Add<LevelEffect>(level => level.txtLevel = badge.Text("", 0, 10, 60, 40, 28, "Ink")).SetText(node.idLevel.ToString(CultureInfo.InvariantCulture));
        badge.TweenLocalY(BadgeHeight - BadgeDrop / 2, 0.3f).Ease(Ease.InQuad).OnDone(() =>
        {
            node.UILevelWhenUnlockDone();
            badge.TweenScale(0, 0.25f).Delay(0.4f).OnDone(badge.Destroy);
        });
    }
}
