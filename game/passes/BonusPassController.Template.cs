namespace Talmoria;

// How the bonus pass looks.
public sealed partial class BonusPassController
{
    private const float Width = 1196;
    private const float LaneWidth = 1152;
    private const float LaneHeight = 170;
    private const float HeadX = -458;
    private const float StripLeft = -352;
    private const float StripRight = 566;
    private const float StripHeight = 360;
    private const float SideRoom = 40;

    /// <summary>The button that tells how the pass works.</summary>
    public GameObject btnNotice { get; private set; } = null!;

    /// <summary>The place of the tier and of the points on the way to the next one.</summary>
    public GameObject ProcessBar { get; private set; } = null!;

    [Template("BonusPass")]
    private static GameObject Build()
    {
        var root = new GameObject("BonusPass");
        root.Stretch();
        return root.Add<BonusPassController>(pass =>
        {
            root.Backdrop().GameObject.Add<Dimmer>();
            root.Add<StripTicket>(static ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
            var stand = root.Area(Popup.Stand, 0, 0, 0, 0);
            stand.Add<NarrowFit>(static fit => fit.Width = Width + SideRoom);
            var main = stand.Area("Main", 0, 0, 1, 1);
            var entrance = main.Add<EFPopupBtn>();
            main.Rays(-430, 210, 640, 0.5f);
            main.Fill("ui/panel/popup_blue", 0, -46, Width, 570, 1.1f).TakesTaps = true;
            pass.DrawHead(main);
            pass.DrawTrack(main);
            var buy = main.WideButton("", 40, -318, 430, height: 84, click: pass.ClickButtonIAP);
            pass.btnActive = buy.GameObject;
            pass.btnActive.Picture(PassArt.Folder + "ic-event", -158, 5, 74);
            pass.btnActive.Term("SeasonPass/GetPremium", 34, 3, 300, 50, 34, "Green");
            entrance.Btn.Add(new ButtonEF { Btn = pass.btnActive, MoveType = MoveType.Scale });
            main.CloseButton(580, 226, pass.Hide);
            pass.AddHints();
        }).GameObject;
    }

    private void DrawHead(GameObject main)
    {
        main.Picture("feature/title/bonus_pass", -414, 192, 400);
        main.Fill("ui/panel/ribbon_blue", 70, 234, 560, 96, 1.2f).GameObject.Term("BonusPass/Title", 0, 9, 380, 56, 40, "Blue");
        var room = RoomForSpeech.Create(main);
        room.Term("BonusPass/About", 50, 174, 540, 32, 22);
        Bar = room.Progress(36, 132, 400);
        var bar = Bar.Bar.GameObject;
        txtLevel = bar.Picture("ui/button/round_gold", -206, 1, 66).GameObject.Text("", 0, 2, 50, 40, 32, "Orange");
        ProcessBar = bar.Area("Points", -20, 0, 440, 66);
        objX3 = bar.Picture(PassArt.Folder + "times", 226, 3, 70).GameObject;
        objX3.Text("x3", 0, 2, 56, 40, 26, "Red");
        room.Time(static () => Left, 412, 137, 180, 46).Format = TimeLeft.InDays;
        btnNotice = main.RoundButton("ui/button/help", 538, 138, 54, InitPopupHowDoesItWork).GameObject;
    }

    private void DrawTrack(GameObject main)
    {
        var look = PassStrip.OfBonus;
        main.Fill(PassArt.OfBonus + "lane_free", 0, look.FreeY, LaneWidth, LaneHeight);
        main.Fill(PassArt.OfBonus + "lane_premium", 0, look.PremiumY, LaneWidth, LaneHeight);
        Strip = PassStrip.Create(main, look, StripRight - StripLeft, StripHeight);
        Strip.Span(StripLeft, StripRight);
        Head(main, "free", look.FreeY, "Free", "Green", InitPopupHowGetPoints);
        premiumTick = Head(main, "premium", look.PremiumY, "SeasonPass/Premium", "Orange", ClickButtonGoldenTicket).Picture("ui/check", 84, 56, 62).GameObject;
    }

    private static GameObject Head(GameObject main, string track, float y, string name, string style, Action click)
    {
        var head = main.Fill($"{PassArt.OfBonus}lane_{track}", HeadX, y, 240, 178);
        head.MakeButton(click);
        head.GameObject.Picture($"{PassArt.OfBonus}ticket_{track}", 0, 16, 186);
        head.GameObject.Term(name, 0, -56, 200, 40, 28, style);
        return head.GameObject;
    }
}
