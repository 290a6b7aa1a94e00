namespace Talmoria;

/// <summary>A starter kit with its contents. It costs nothing and stays, so nothing hurries the player; only reports tell apart whether it was taken in its first days.</summary>
public sealed class StaterKitItem : Component
{
    private const float MostCellSize = 82;
    private const float ContentsWidth = 456;
    private const float SmallCrate = 210;
    private const float LargeCrate = 262;

    private int number;

    private SaleWindow Period => new($"CountDownSPKit{number}1");

    private string PackName => $"IAP_StarterKit{number}";

    private string Mark => $"BuyStarterKitPack{number}";

    private TableStarterKit Row => ConnectDB._tblStarterKit.GetValueOrDefault(number) ?? new TableStarterKit();

    private IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents => Offer.Contents(Row);

    private TimeSpan Left => StoredSettings.Has(Mark) ? TimeSpan.Zero : Period.Left;

    public static StaterKitItem Create(GameObject parent, float x, int number, Tone tone, string name)
    {
        var frame = parent.Fill("ui/panel/offer_" + Theme.NameOf(tone), x, 0, 552, 440, 1.1f);
        frame.TakesTaps = true;
        var root = frame.GameObject;
        return root.Add<StaterKitItem>(kit =>
        {
            kit.number = number;
            root.Rays(0, 40, 390);
            root.Breathing("feature/offer/starter_kit", 0, 50, number == 1 ? SmallCrate : LargeCrate);
            root.Term(name, 0, 142, 440, 44, 32, Theme.TextOn(tone));
            var rewards = kit.Contents;
            var room = ContentsWidth / rewards.Count;
            var panel = root.Fill("ui/panel/inner", 0, -96, 472, 112).GameObject;
            var full = panel.Area("Full", 0, 0, 1, 1);
            full.Rewards(rewards, 0, 6, Math.Min(MostCellSize, room * 0.9f), room * 0.1f);
            HelpingView.Add(root, kit.PackName, full, panel.FurtherHelping(0, 21, 54, 440, 22), root.TakeButton(0, -200, 260, 78, click: kit.Take));
        });
    }

    /// <summary>Gives the kit; it can be taken again.</summary>
    public void Take()
    {
        var isFirst = Left > TimeSpan.Zero;
        var key = (number, isFirst) switch
        {
            (1, true) => GameConstan.IAP_StarterKit1_Sale,
            (1, false) => GameConstan.IAP_StarterKit1,
            (_, true) => GameConstan.IAP_StarterKit2_Sale,
            _ => GameConstan.IAP_StarterKit2,
        };
        OfferKit.Take(new Offer(key, PackName, isFirst ? PackName + "_Sale" : PackName, Contents), () => StoredSettings.SetText(Mark, "OK"));
    }

    protected override void OnEnable()
    {
        if (Period.End == null || Period.IsOver && Row.Offer != StoredSettings.GetInt($"ControllSaleof_Pack{number}")) Period.Open(Row.Times);
    }
}
