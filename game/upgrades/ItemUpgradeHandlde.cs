namespace Talmoria;

/// <summary>One thing of a kitchen on the upgrade screen.</summary>
public sealed partial class ItemUpgradeHandlde : Component
{
    private const string Opened = "OK";
    private const float UnboxSpeed = 2;
    private const float RoomForGains = 42;
    private const float MostForGains = 0.15f;
    private const float LowTile = 260;
    private const float UnboxTime = 0.5f;
    private const float ComeOutTime = 0.3f;

    /// <summary>The second tap on what opened the screen isn't meant for a price.</summary>
    private const float TimeToLetGo = 0.8f;

    /// <summary>Whoever expects to be asked taps once more where that question would be.</summary>
    private const float TimeAfterBuying = 2;

    private static readonly Vector2 InTheBox = new(30, -10);

    private readonly List<Image> imgStar = [];

    /// <summary>Shines behind the best thing to upgrade.</summary>
    private GameObject light = null!;

    /// <summary>Twinkles on a price that the player can pay.</summary>
    private GameObject glint = null!;

    /// <summary>The part of the price that the player has already.</summary>
    private Image saved = null!;
    private GameObject ObjStar = null!;
    private Rig ObjLockItem = null!;
    private Image imgItem = null!;
    private Image BtnUpgrade = null!;
    private GameObject ObjPrice = null!;

    /// <summary>What the next level brings.</summary>
    private GameObject gains = null!;

    /// <summary>Takes the place of the price once the next level was paid.</summary>
    private GameObject onItsWay = null!;
    private GameObject deliveryTime = null!;
    private Label txtTimeLeft = null!;
    private Image imgCoin = null!;
    private Label txtPrice = null!;
    private GameObject ObjPriceGem = null!;
    private Label txtPriceGem = null!;
    private GameObject ObjLevel = null!;
    private GameObject ObjMax = null!;
    private Tween blink;
    private double settledFrom = Clock.UnscaledTime + TimeToLetGo;

    public int id { get; private set; }

    public int Restaurant { get; private set; }

    /// <summary>What each level of the thing is and costs.</summary>
    public List<ItemUpgrade> Rows { get; private set; } = null!;

    /// <summary>The thing as it looks now.</summary>
    public GameObject objUnlockItem { get; private set; } = null!;

    /// <summary>Buys the next level right here when there are coins for it.</summary>
    public Button btnPrice { get; private set; } = null!;

    /// <summary>Says that this thing is the best to upgrade.</summary>
    public GameObject ObjRecomemend { get; private set; } = null!;

    public int Level => DataManager.GetInstance().GetItemUpgradeData(Restaurant, id);

    public bool IsFull => Level >= Rows.Count;

    /// <summary>What the next level costs and brings; the last level when there is no next.</summary>
    public ItemUpgrade Next => Rows[Math.Min(Level, Rows.Count - 1)];

    public bool IsLocked => IsLockedAt(Rows, Level);

    /// <summary>Whether the next level can be bought now, without gems in place of missing coins.</summary>
    public bool IsAffordable => CanAfford(Restaurant, id, Rows);

    /// <summary>Whether the player has seen here before that it is open.</summary>
    public bool WasSeenOpen => StoredSettings.Has(OpenedKey);

    /// <summary>The thing is out of its box, and its price answers.</summary>
    public bool IsReady => objUnlockItem.ActiveSelf && IsSettled;

    private bool HasGainsBeside => GameObject.Size.Y < LowTile && GameObject.Size.X >= RoomForLongGains;

    private bool IsSettled => Clock.UnscaledTime >= settledFrom;

    // Gems are only spent on what the player has looked at.
    private bool CanBuyHere => IsAffordable && Next.PriceGem == 0;

    private string OpenedKey => $"Unlocked{Restaurant}item{id}";

    /// <summary>The things of a kitchen whose next level can be bought now, without gems in place of missing coins, and that level.</summary>
    public static IEnumerable<(int Item, ItemUpgrade Next)> AffordableIn(int restaurant) => ConnectDB.GetUpgradeRes(restaurant)
        .Where(thing => CanAfford(restaurant, thing.Key, thing.Value))
        .Select(thing => (thing.Key, thing.Value[DataManager.GetInstance().GetItemUpgradeData(restaurant, thing.Key)]));

    private static bool CanAfford(int restaurant, int item, List<ItemUpgrade> rows) =>
        DataManager.GetInstance().GetItemUpgradeData(restaurant, item) is var level && level < rows.Count && !IsLockedAt(rows, level)
            && rows[level].PriceCoin <= GameConstan.GetCoin() && rows[level].PriceGem <= GameConstan.GetGem() && Deliveries.TimeLeft(restaurant, item) == null;

    /// <summary>The picture of a thing at a level.</summary>
    public static string PictureOf(int restaurant, ItemUpgrade row, int level) =>
        restaurant == 1 ? $"Donut/Up{level}/{row.ImageName}" : $"res{restaurant}/{row.ImageName}{level}";

    /// <summary>The term with the name of a thing. Some names were written anew and have the number of that change behind them.</summary>
    public static string TermOf(int restaurant, int item) => $"Upgrade/Res{restaurant}Item{item}" + (restaurant, item) switch
    {
        (1, 1) => "_141",
        (2, _) => "_162",
        (3, _) => "_126",
        (5, 5 or 8 or 10) => "_133",
        (6, 13 or 17) => "_140",
        (7, _) => "_138",
        _ => "",
    };

    /// <summary>Shows the level, the price and whether the thing is open.</summary>
    public void OnSetItemData()
    {
        if (IsLocked) OnShowLockItem();
        else if (IsFull) OnShowFullItem();
        else OnShowUnlockItem();
    }

    /// <summary>Opens what the next level brings.</summary>
    public void OnClickUpgradeButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UpgradeController.Instance is not { } screen) return;
        screen.ActiveInfo(true);
        if (IsLocked) screen.Info.ShowLockItem(this);
        else screen.Info.SetUIItem(this);
    }

    private void OnClickPrice()
    {
        if (!IsSettled) return;
        if (!CanBuyHere)
        {
            OnClickUpgradeButton();
            return;
        }
        LetGo(TimeAfterBuying);
        UpgradeController.Instance?.Buy(this);
    }

    /// <summary>Lets the price rest until a finger that tapped twice has gone.</summary>
    public void LetGo(float time) => settledFrom = Clock.UnscaledTime + time;

    /// <summary>Shows whether this thing is the best to upgrade, and whether there are coins for it.</summary>
    public void Recommend(bool isBest)
    {
        ShowMeans();
        ObjRecomemend.SetActive(isBest);
        light.SetActive(isBest);
    }

    /// <summary>Celebrates a new level.</summary>
    public void OnUpgradeSuccess()
    {
        AudioManage.instance.PlayUpgrade();
        Recommend(false);
        OnSetItemData();
        OnPlayEffect();
        Effects.Play("upgrade_done", objUnlockItem.Position, GameObject);
        if (Level < 2) return;
        GainSign.Celebrate(GameObject, gains.AnchoredPosition, signs => ShowGains(signs, Rows[Level - 2], Rows[Level - 1]));
        // What comes next waits until this was read.
        gains.LocalScale = Vector2.Zero;
        gains.TweenScale(1, 0.3f).Delay(GainSign.CelebrationTime).Ease(Ease.OutBack);
    }

    /// <summary>Remembers a thing that is open as one that the player knows.</summary>
    public void MarkSeen()
    {
        if (!IsLocked) StoredSettings.SetText(OpenedKey, Opened);
    }

    /// <summary>Lets the picture pop up.</summary>
    public void OnPlayEffect()
    {
        var shown = imgItem.GameObject;
        shown.LocalScale = Vector2.Zero;
        shown.TweenSequence().Then(shown.TweenScale(1.2f, 0.5f)).Then(shown.TweenScale(0.9f, 0.2f)).Then(shown.TweenScale(1, 0.2f));
    }

    protected override void OnStart() => OnSetItemData();

    protected override void OnEnable()
    {
        GameSetting.ChangeUICoin(imgCoin);
        // Whoever has turned to the other page doesn't find a closed box here.
        if (!IsLocked) ShowThing();
    }

    protected override void OnDisable() => Recommend(false);

    // A thing that opens at the barred level comes when the bar has gone. What the player has paid for stays open, also when a newer table opens it later.
    private static bool IsLockedAt(List<ItemUpgrade> rows, int level) =>
        level == 1 && (rows[0].levelUnlock > GameData.OnGetLevel(0) || (rows[0].levelUnlock == GameSetting.GetKeyUnlock() && level < rows.Count));

    private void OnShowLockItem()
    {
        Show(ObjLevel, "ui/button/wide_grey");
        objUnlockItem.SetActive(false);
        ObjStar.SetActive(false);
        ObjLockItem.GameObject.SetActive(true);
    }

    private void OnShowUnlockItem()
    {
        if (Deliveries.TimeLeft(Restaurant, id) == null)
        {
            Show(ObjPrice, "ui/button/wide_green");
        }
        else
        {
            Show(onItsWay, "ui/button/wide_blue");
            CheckWaitUpgrade();
        }
        (txtPrice.Text, txtPriceGem.Text) = ($"{Next.PriceCoin}", $"{Next.PriceGem}");
        ShowThing();
        if (WasSeenOpen) return;
        MarkSeen();
        objUnlockItem.SetActive(false);
        ObjLockItem.GameObject.SetActive(true);
        StartRoutine(PlayUnbox());
    }

    private void OnShowFullItem()
    {
        Show(ObjMax, "ui/button/wide_gold");
        ShowThing();
    }

    // What stands on the lower edge.
    private void Show(GameObject shown, string picture)
    {
        BtnUpgrade.PictureName = picture;
        foreach (var sign in (ReadOnlySpan<GameObject>)[ObjPrice, onItsWay, ObjLevel, ObjMax]) sign.SetActive(sign == shown);
        ObjPriceGem.SetActive(shown == ObjPrice && Next.PriceGem > 0);
        gains.DestroyChildren();
        if (shown == ObjPrice) ShowNext();
        ShowMeans();
    }

    // What is delivered later says so beside its price. Where that has no room only a van shows it, and its card tells the time.
    private void ShowNext()
    {
        var width = GameObject.Size.X;
        ShowGains(gains, Rows[Level - 1], Next);
        var isOnPlate = Next.TimeWait > 0 && width > RoomForDelivery;
        deliveryTime.DestroyChildren();
        if (isOnPlate) GainSign.ShowDelivery(deliveryTime, Next.TimeWait, 0, 0);
        else if (Next.TimeWait > 0) GainSign.ShowVan(gains, width - GainsEdge, 0);
        PlacePrice(isOnPlate ? GainSign.DeliveryWidth : 0);
    }

    private void ShowGains(GameObject place, ItemUpgrade now, ItemUpgrade then)
    {
        if (HasGainsBeside) GainSign.Show(place, now, then, 0, 0, 1);
        else GainSign.ShowRow(place, now, then, GameObject.Size.X - GainsEdge, GameObject.Size.X < RoomForLongGains);
    }

    private void ShowMeans()
    {
        var isAffordable = IsAffordable;
        glint.SetActive(isAffordable);
        saved.GameObject.SetActive(ObjPrice.ActiveSelf && !isAffordable);
        saved.FillAmount = Math.Min(1, (float)GameConstan.GetCoin() / Math.Max(1, Next.PriceCoin));
        if (ObjPrice.ActiveSelf) (BtnUpgrade.PictureName, txtPrice.Style) = isAffordable ? ("ui/button/wide_green", "Green") : ("ui/button/wide_grey", "Plum");
    }

    private void ShowThing()
    {
        var level = Level;
        objUnlockItem.SetActive(true);
        ObjLockItem.GameObject.SetActive(false);
        ObjStar.SetActive(true);
        imgItem.PictureName = PictureOf(Restaurant, Rows[0], level);
        StandOnShelf();
        for (var i = 0; i < imgStar.Count; i++) (imgStar[i].PictureName, imgStar[i].Alpha) = (i < level ? "ui/star" : "ui/star_empty", 1);
        CheckEffectStar();
    }

    // The signs with its gains have their room above it, or beside it in a low tile.
    private void StandOnShelf()
    {
        var (room, size, thing) = (objUnlockItem.Size, imgItem.PreferredSize, imgItem.GameObject);
        var shelf = -room.Y / 2;
        var beside = HasGainsBeside && gains.Children.Count > 0 ? GainSign.Width : 0;
        room.X -= beside;
        if (!HasGainsBeside) room.Y -= Math.Min(RoomForGains, room.Y * MostForGains);
        thing.Pivot = new Vector2(0.5f, 0);
        thing.Size = size * Math.Min(room.X / size.X, room.Y / size.Y);
        thing.AnchoredPosition = new Vector2(beside / 2, shelf);
    }

    private IEnumerator<Wait> PlayUnbox()
    {
        ObjLockItem.SetAnimation("animation", false, UnboxSpeed);
        yield return Wait.Real(UnboxTime);
        var rest = objUnlockItem.LocalPosition;
        objUnlockItem.LocalPosition = rest + InTheBox;
        objUnlockItem.LocalScale = Vector2.Zero;
        objUnlockItem.SetActive(true);
        objUnlockItem.TweenLocalPosition(rest, ComeOutTime).Ease(Ease.Linear);
        objUnlockItem.TweenScale(1, ComeOutTime).Ease(Ease.Linear).OnDone(() => ObjLockItem.GameObject.SetActive(false));
        Effects.Play("star_landed", GameObject.ToCanvas(rest), GameObject).GameObject.LocalScale = new Vector2(Rows[0].Type == 0 ? 0.3f : 0.45f);
        EventDispatcher.Instance.Dispatch(EventName.PlaySoundOpenFood, null);
    }
}
