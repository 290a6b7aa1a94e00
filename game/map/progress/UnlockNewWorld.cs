namespace Talmoria;

/// <summary>What waits at the end of a world: its reward, and the way to the next one, for all of its keys.</summary>
public sealed class UnlockNewWorld : PopupBase
{
    private const float TimeToLeave = 0.4f;
    private const float CellStep = 104;
    private const float CellWidth = 92;
    private const float GuestsApart = 450;

    private static Instance<UnlockNewWorld> instance;

    private Label title = null!;
    private Image imgWorldMap = null!;
    private ProgressView txtkey = null!;
    private Button ObjFind = null!;
    private Button ObjUnlock = null!;
    private GameObject tabHand = null!;
    private GameObject ObjReward = null!;
    private Onlookers guests = null!;

    /// <summary>What the world has given, until it is shown.</summary>
    private List<(REWARD_TYPE Type, int Quantity)>? given;

    public static UnlockNewWorld? Instance => instance.Value;

    /// <summary>The keys that it takes.</summary>
    public int maxKeyWorld { get; private set; }

    // Null at the end of the last world.
    private static MapData? Next => MapData.map.GetValueOrDefault(GameSetting.IDWorldMap + 1);

    private static DataWorldmap Save => DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap);

    public override NamePopups GetNamePopup() => NamePopups.UnlockNewWorld;

    /// <summary>Leads to a level that has a missing key.</summary>
    public void ClickFindKey()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Close();
        ManageLevel.Instance?.AutoShowLevelKey();
    }

    /// <summary>Gives the world's reward, once, shows it and goes on to the next world if there is one.</summary>
    public void ClickUnlock()
    {
        if (Save.RewardWorld != 0 || Save.TotalKeys < maxKeyWorld) return;
        AudioManage.instance.PlayButtonNormalClick();
        Save.RewardWorld = 1;
        given = new RewardGrant("COMPLETE_WORLD", "COMPLETE_WORLD", "COMPLETE_WORLD").Give(Rewards).Given;
        tabHand.SetActive(false);
        EffectController.ShootConfetti(GameObject);
        imgWorldMap.GameObject.TweenScale(1.2f, TimeToLeave).Ease(Ease.OutBack);
        ObjectMap.Instance?.SetActiveAnimhandNewWord();
        Delay(Hide, TimeToLeave);
    }

    /// <summary>Closes the popup; nothing is given.</summary>
    public void Close() => Hide();

    /// <summary>Closes the popup. What was given lies in a chest on the map; the journey begins when that has closed.</summary>
    public override void Hide()
    {
        base.Hide();
        if (given is not { } rewards) return;
        given = null;
        BoxReward2020.Present(rewards, Next == null ? null : static () => UIMapHandle.Instance?.OnShowUnlockWorld());
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        ConnectDB.LoadRewardWorld(GameSetting.IDWorldMap);
        maxKeyWorld = KeyLock.LastLevel;
        var next = Next;
        imgWorldMap.PictureName = $"feature/map/world_{next?.id ?? GameSetting.IDWorldMap}";
        txtkey.Bar.Value = Math.Min(1, (float)KeyLock.Keys / Math.Max(1, maxKeyWorld));
        txtkey.Text.Text = $"{KeyLock.Keys}/{maxKeyWorld}";
        var isComplete = KeyLock.Keys >= maxKeyWorld;
        ObjFind.GameObject.SetActive(!isComplete);
        ObjUnlock.GameObject.SetActive(isComplete);
        if (next == null)
        {
            title.Bind(isComplete ? "Congrat" : WorldMap.TermOf(GameSetting.IDWorldMap));
            ObjUnlock.LabelOf().Bind("Clam");
        }
        tabHand.SetActive(isComplete);
        guests.Come(GameSetting.IDWorldMap, isComplete ? "happy" : "idle");
        ShowRewards();
    }

    protected override void OnDisable() => instance.Clear(this);

    protected override void OnDestroy() => ObjectMap.Instance?.ResetClickNextWorld();

    [Template("Prefabs/UnlockNewWorld")]
    private static GameObject Build() => Popup.Window<UnlockNewWorld>("UnlockNewWorld", 720, 560, (window, popup) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -25);
        popup.guests = new Onlookers(panel.Parent!, -GuestsApart, GuestsApart);
        popup.title = window.Title("Unlock New World", Tone.Blue);
        window.Close(popup.Close);
        popup.imgWorldMap = panel.Icon("", 0, 116, 260, 186);
        popup.txtkey = panel.Progress(14, 0, 380);
        panel.Picture("ui/reward/key", -182, 0, 58);
        popup.ObjReward = panel.Area("Rewards", 0, -92, 1, 1);
        popup.ObjFind = panel.WideButton("Find", 0, -215, 250, Tone.Orange, click: popup.ClickFindKey);
        popup.ObjUnlock = panel.WideButton("Unlock", 0, -215, 250, click: popup.ClickUnlock);
        popup.tabHand = panel.PointingHand(new Vector2(70, -225)).GameObject;
        window.PopIn(popup.ObjFind, popup.ObjUnlock);
    });

    private static IEnumerable<(REWARD_TYPE Type, int Quantity)> Rewards
    {
        get
        {
            var row = ConnectDB._currentWorld;
            yield return (REWARD_TYPE.Coins, row.Coin);
            yield return (REWARD_TYPE.Gems, row.Gem);
            yield return (REWARD_TYPE.HeartIntiny, row.Heart);
            foreach (var booster in new[] { row.Boost1, row.Boost2, row.Boost3 }) yield return ((REWARD_TYPE)booster, booster > 0 ? 1 : 0);
        }
    }

    private void ShowRewards()
    {
        ObjReward.DestroyChildren();
        var rewards = Rewards.Where(static reward => reward.Quantity > 0).ToArray();
        for (var i = 0; i < rewards.Length; i++)
        {
            var (type, quantity) = rewards[i];
            ObjReward.BigReward((int)type, OfferKit.Count(type, quantity), (i - (rewards.Length - 1) / 2f) * CellStep, 0, CellWidth);
        }
    }
}
