namespace Talmoria;

public sealed partial class MissionController
{
    private const float Width = 880;
    private const float Height = 566;
    private const float Frame = 20;
    private const float TabWidth = 112;
    private const float FirstRow = 166;
    private const float BarHeight = -206;
    private const float OutlookHeight = 250;
    private const float OutlookEdge = 8;

    [Template("Prefabs/MissionNew")]
    private static GameObject Build() => Popup.Window<MissionController>("MissionNew", Width, Height, static (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -46);
        window.Title("MissionNew/Title", Tone.Green, 400);
        window.Close(popup.Hide);
        popup.list = window.Panel.Area("List", 0, FirstRow, Width - 2 * Frame, 2 * Height);
        popup.list.Add<Clip>();
        popup.txtRestaurantCompleted = popup.list.Term("MissionNew/AreaComplete", 0, -270, 760, 44, 28);
        popup.outlook = popup.list.Area("Outlook", 0, 0, 640, OutlookHeight);
        popup.finishedArea = popup.outlook.Icon("deco/card_area1", 0, 0, 350, OutlookHeight);
        popup.outlook.Icon("feature/popup/cook", -256, 0, 170, OutlookHeight);
        popup.outlook.Icon("deco/party/balloons", 246, 0, 130, OutlookHeight);
        popup.inbox = window.Panel.Area("Inbox", 0, FirstRow, 0, 0);
        popup.tabs = window.Tabs(-Width / 2 + 24);
        popup.AddTab("ui/icon/missions", popup.list);
        popup.AddTab("ui/icon/mail", popup.inbox);
        popup.tabs.Chosen = _ =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            popup.PlaceAds();
        };
        (popup.itemWatchAds, _, popup.btnWatchAds) = Entry(popup.inbox, "ui/reward/gift", "MissionNew/Ads", "Watch", 0, popup.WatchAds);
        if (FeedbackMail.IsOn) Entry(popup.inbox, "ui/icon/mail", "MissionNew/Feedback", "Setting/Feedback", 1, popup.clickBtnContact);
        (_, popup.txtUpdateVersion, popup.btnUpdateVersion) = Entry(popup.inbox, "ui/icon/news", "", "MissionNew/Update", FeedbackMail.IsOn ? 2 : 1, popup.ClickBtnUpdate);
        popup.AddBar(window.Panel);
    });

    // What the area will look like, as large as the rows leave room for it.
    private void PlaceOutlook(int rows)
    {
        var top = itemmission.Height / 2 - rows * itemmission.Step;
        var bottom = rows == 0 ? -242 : -326;
        outlook.SetActive(rows < MostRows);
        outlook.AnchoredPosition = new Vector2(0, (top + bottom) / 2);
        outlook.LocalScale = new Vector2(Math.Min(1, (top - bottom - 2 * OutlookEdge) / OutlookHeight));
    }

    private void AddTab(string icon, GameObject page) => tabs.Add("", TabWidth, page).GameObject.Icon(icon, 0, 4, 46, 46);

    private static (GameObject Row, Label Text, Button Button) Entry(GameObject inbox, string icon, string term, string buttonTerm, int row, Action click)
    {
        var back = inbox.Fill("ui/panel/row", 0, -row * itemmission.Step, itemmission.Width, itemmission.Height).GameObject;
        back.Icon(icon, -330, 2, 76, 76);
        var text = back.Term(term, -65, 2, 400, 76, 28, align: HorizontalAlign.Left);
        var button = back.WideButton(buttonTerm, 280, 0, 216, Tone.Blue, 66, click);
        return (back, text, button);
    }

    private void AddBar(GameObject panel)
    {
        imgAvarDecorate = panel.Icon("deco/badge_area1", -350, BarHeight, 100, 100);
        txtGift = panel.Term(GiftAhead, -20, BarHeight + 24, 520, 34, 24);
        barMSB = panel.Progress(-20, BarHeight - 12, 540, Tone.Green);
        imgLight = panel.Picture("ui/panel/light_burst", 342, BarHeight, 170);
        btnRewardMSB = panel.Icon("ui/reward/gift", 342, BarHeight, 82, 82).MakeButton(ClaimMSB);
        giftHand = panel.PointingHand(new Vector2(366, BarHeight - 26)).GameObject;
        giftHand.SetActive(false);
        shaking = btnRewardMSB.GameObject.Add<EffectGift>();
        shaking.Enabled = false;
        imgLight.GameObject.SetActive(false);
    }
}
