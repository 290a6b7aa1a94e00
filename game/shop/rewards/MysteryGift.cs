namespace Talmoria;

/// <summary>Four closed gifts: one is free, each further one costs an ad.</summary>
public sealed partial class MysteryGift : PopupOnMap
{
    private const int Boxes = 4;
    private const int GemsForNothing = 2;
    private const string Owed = "MYSTERY_GIFT_OWED";

    private static Instance<MysteryGift> instance;

    private readonly List<ItemMysteryGift> lstClones = [];
    private Button btnClose = null!;

    /// <summary>The way on once the free gift is open.</summary>
    private Button btnContinue = null!;

    private GameObject parentItem = null!;
    private GameObject terms = null!;

    public static MysteryGift? Instance => instance.Value;

    /// <summary>What brings the gifts has opened, but the player hasn't had the free one; it waits for the next visit to the map if the game ends before.</summary>
    public static bool IsOwed
    {
        get => StoredSettings.Has(Owed);
        set
        {
            if (value) StoredSettings.SetInt(Owed, 1);
            else StoredSettings.Delete(Owed);
        }
    }

    [MapPopup(MapMoment.Gift, 10)]
    private static bool HandOver()
    {
        if (IsOwed) UIController.Instance?.InitMysteryGift();
        return IsOwed;
    }

    /// <summary>The free gift is still closed.</summary>
    public bool FreeClaim { get; set; } = true;

    /// <summary>A gift is being opened or flies to its counter.</summary>
    public bool Rewarding { get; set; }

    public IReadOnlyList<ItemMysteryGift> Gifts => lstClones;

    public override NamePopups GetNamePopup() => NamePopups.MysteryGift;

    /// <summary>Closes the popup; the free gift is opened first.</summary>
    public override void Hide()
    {
        if (!btnClose.GameObject.ActiveSelf) return;
        btnClose.GameObject.SetActive(false);
        btnContinue.Interactable = false;
        if (FreeClaim && lstClones.Count > 0) DataSyncUtils.ByItself(lstClones[0].Claim);
        StartRoutine(DelayHide());
    }

    public void UpdateStatusClaim()
    {
        foreach (var gift in lstClones) gift.UpdateUI();
        btnContinue.GameObject.SetActive(!FreeClaim);
        terms.SetActive(FreeClaim);
    }

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        GameSetting.checkClaimMysteryGift = false;
        InitItemMystery();
        UIController.Instance?.ShowStrip(true, true, true, this);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        GameSetting.checkClaimMysteryGift = false;
        MiniTopbar.Instance?.Release(this);
        IsOwed = false;
        if (FreeClaim) GameConstan.AddGem("Mystery_Gift", "Mystery_Gift", "Mystery_Gift", GemsForNothing, false);
        if (GameSetting.idLevelEffectGroup == 0) return;
        var gate = GameSetting.GetKeyUnlock();
        UIMapHandle.Instance?.EffectNewLanding(gate, gate - GameSetting.idLevelEffectGroup);
        GameSetting.idLevelEffectGroup = 0;
    }

    [Template("Prefabs/MysteryGift")]
    private static GameObject Build() => Popup.Window<MysteryGift>("MysteryGift", 980, 470, (window, popup) =>
    {
        window.Title("MysteryGift/Title", Tone.Purple, 760);
        popup.btnClose = window.Close(popup.Hide);
        popup.btnContinue = window.Panel.WideButton("Result/Continue", 0, -228, 280, height: 80, click: Kit.Closing(popup.Hide));
        popup.btnContinue.GameObject.SetActive(false);
        popup.terms = window.Panel.Term("MysteryGift/Terms", 0, 160, 880, 36, 26).GameObject;
        popup.parentItem = window.Panel.Area("Gifts", 0, 0, 1, 1);
    });

    // Every gift holds another row of the table, but none a booster that can't be used yet.
    private void InitItemMystery()
    {
        var rows = GameSetting._GiftboxLandmarkData.Where(static row => !ItemBoostInfor.IsUnknown((REWARD_TYPE)row.Type)).ToList();
        Chance.Shuffle(rows);
        var count = Math.Min(Boxes, rows.Count);
        for (var i = 0; i < count; i++)
        {
            var gift = ItemMysteryGift.Create(parentItem, (i - (count - 1) / 2f) * 225, i);
            gift.SetdataReward((REWARD_TYPE)rows[i].Type, rows[i].Quantity);
            lstClones.Add(gift);
        }
    }

    private IEnumerator<Wait> DelayHide()
    {
        yield return Wait.Until(() => !Rewarding);
        base.Hide();
    }
}
