namespace Talmoria;

public sealed partial class PopupPause
{
    public const string LeavePath = "UI/Gameplay/WarningPause";
    public const string ReplayPath = "UI/Gameplay/WarningReply";

    private GameObject? lostHeart;

    [Template(LeavePath)]
    private static GameObject Leave() => Popup.Window<PopupPause>("WarningPause", 560, 330, static (window, warning) =>
    {
        warning.imgBG = window.Back;
        warning.txtLevel = window.Title("", Tone.Blue);
        window.Face("leave");
        window.Close(warning.btnNo);
        var panel = window.Panel;
        panel.Term("Result/AskLeave", 0, 62, 480, 60, 34);
        warning.lostHeart = panel.Area("Heart", 0, -6, 0, 0);
        warning.lostHeart.Icon("ui/heart", -32, 0, 62, 62);
        warning.lostHeart.Text("-1", 38, 2, 70, 54, 42, "Pink");
        window.PopIn(
            panel.WideButton("Result/Leave", -126, -98, 220, Tone.Orange, 76, warning.btnYes),
            panel.WideButton("Result/Stay", 118, -98, 240, height: 82, click: Kit.Closing(warning.btnNo)));
    });

    [Template(ReplayPath)]
    private static GameObject Replay() => Popup.Window<PopupPause>("WarningReply", 560, 330, static (window, warning) =>
    {
        warning.imgBG = window.Back;
        window.Title("Result/NoHeart", Tone.Pink);
        window.Face("no_hearts", 360);
        warning.btnClose = window.Close(warning.btnNoLost);
        var panel = window.Panel;
        warning.animHeart = panel.Area("Heart", -192, 30, 0, 0).Add<Rig>(static heart => heart.DataName = "rigs/heart");
        warning.animHeart.GameObject.LocalScale = new Vector2(0.46f);
        panel.Term("PopupHeart2", 44, 32, 360, 100, 28);
        warning.btnWatchAds = panel.IconButton("ui/icon/video", "+1", -128, -92, 220, Tone.Blue, 76, warning.WatchAds);
        var later = panel.WideButton("Result/Later", -128, -92, 220, Tone.Orange, 76, Kit.Closing(warning.btnNoLost));
        warning.buttonNo = later.GameObject;
        var buy = panel.IconButton("ui/gem", "", 118, -92, 240, height: 82, click: warning.btnYesLost);
        warning.txtPriceHeart = buy.LabelOf();
        warning.btnWatchAds.GameObject.SetActive(false);
        window.PopIn(buy);
    });
}
