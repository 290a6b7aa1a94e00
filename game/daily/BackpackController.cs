namespace Talmoria;

/// <summary>The boosters that the player owns, and what each one does.</summary>
public sealed class BackpackController : PopupOnMap
{
    private const int PerRow = 5;
    private const float Cell = 132;
    private const float Gap = 16;
    private const float FirstCell = 0.2f;
    private const float NextCell = 0.045f;

    private static readonly REWARD_TYPE[] Kinds =
    [
        REWARD_TYPE.SupperCook, REWARD_TYPE.DoubleCoins, REWARD_TYPE.Patiance, REWARD_TYPE.FastDozadud, REWARD_TYPE.NMC,
        REWARD_TYPE.NMT, REWARD_TYPE.ndChance, REWARD_TYPE.Cupcake, REWARD_TYPE.EasyCombo, REWARD_TYPE.HelpingHand,
    ];

    private static Instance<BackpackController> instance;

    private GameObject Viewport = null!;
    private GameObject empty = null!;
    private GameObject BoostInfo = null!;
    private Image imgIconBoostInfo = null!;
    private Label txtNameBoostInfo = null!;
    private Label txtContentBoostInfo = null!;

    public static BackpackController? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.Backpack;

    public void CloseBoostInfo() => BoostInfo.SetActive(false);

    protected override void OnWake()
    {
        instance.Set(this);
        InitItem();
    }

    protected override void OnDestroy() => instance.Clear(this);

    private void InitItem()
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        var owned = Kinds.Select(kind => (Type: kind, Count: wallet.GetReceivedBooster(DataCurrency.SlotOf((int)kind)))).Where(static kind => kind.Count > 0).ToList();
        empty.SetActive(owned.Count == 0);
        for (var i = 0; i < owned.Count; i++)
        {
            var (type, count) = owned[i];
            var (row, column) = (i / PerRow, i % PerRow);
            var (rows, inRow) = ((owned.Count - 1) / PerRow, Math.Min(PerRow, owned.Count - row * PerRow) - 1);
            var cell = Viewport.BigReward((int)type, $"x{count}", (column - inRow / 2f) * (Cell + Gap), (rows / 2f - row) * (Cell + Gap), Cell);
            cell.Root.LocalScale = Vector2.Zero;
            cell.Root.TweenScale(1, 0.25f).Delay(FirstCell + i * NextCell).Ease(Ease.OutBack);
            cell.Back.TakesTaps = true;
            cell.Back.MakeButton(() => ShowBoostInfo(type));
        }
    }

    private void ShowBoostInfo(REWARD_TYPE type)
    {
        AudioManage.instance.PlayButtonNormalClick();
        imgIconBoostInfo.PictureName = RewardPictures.Of((int)type);
        txtNameBoostInfo.Bind($"Boost_{(int)type}");
        txtContentBoostInfo.Bind(ItemBoostInfor.TermOf(type));
        BoostInfo.SetActive(true);
        BoostInfo.LocalScale = new Vector2(0.85f);
        BoostInfo.TweenScale(1, 0.2f).Ease(Ease.OutBack);
    }

    [Template("Prefabs/Backpack")]
    private static GameObject Build() => Popup.Window<BackpackController>("Backpack", 860, 390, static (window, popup) =>
    {
        window.Title("Backpack/Title", Tone.Orange, 620);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, 6);
        window.Head("feature/popup/backpack", 232, 12);
        popup.Viewport = panel.Area("Boosters", 0, -12, 760, 320);
        popup.empty = panel.Term("Backpack/Empty", 0, -10, 600, 110, 30).GameObject;
        var info = popup.BoostInfo = panel.Fill("ui/panel/popup", 0, -262, 800, 136).GameObject;
        (info.Name, popup.imgIconBoostInfo) = ("Info", info.Icon("", -312, 2, 96, 96));
        popup.txtNameBoostInfo = info.Text("", 20, 28, 540, 40, 30, align: HorizontalAlign.Left);
        popup.txtContentBoostInfo = info.Text("", 20, -20, 540, 56, 24, align: HorizontalAlign.Left);
        info.CloseButton(346, 34, popup.CloseBoostInfo);
        info.SetActive(false);
        window.Close(popup.Hide);
    });
}
