using System.Text.RegularExpressions;

namespace Talmoria;

/// <summary>Lets players sign up for news by e-mail; the first time there are gems for it.</summary>
public sealed partial class UIComingSoonHandle : PopupBase
{
    private const int Gems = 5;
    private const float ButtonX = 138;
    private const float ButtonY = -146;

    public InputField inputField = null!;
    public Toggle toggleAccept = null!;
    public Button btnSubcribe = null!;
    public Button btnClose = null!;
    private Button btnPage = null!;

    /// <summary>Marks an address that can't be right, or terms that aren't accepted.</summary>
    public GameObject imgCheck = null!;

    /// <summary>The page on which one can sign up too; without it there is no button for it.</summary>
    private static string Page => GameConstan.WebPage("newsletter");

    public void OnClickSubscribe()
    {
        AudioManage.instance.PlayButtonNormalClick();
        CheckAddress(inputField.Text);
        if (!toggleAccept.IsOn) imgCheck.SetActive(true);
        if (imgCheck.ActiveSelf) return;
        if (!UIController.RequireInternet()) return;
        ShowReward();
    }

    /// <summary>Leads to the page of the newsletter instead.</summary>
    public void OnClickSubscribeButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Services.Device.OpenLink(Page);
        Hide();
    }

    public void OnClickCloseButton() => Hide();

    protected override void OnEnable()
    {
        var hasPage = Page.Length > 0;
        btnPage.GameObject.SetActive(hasPage);
        btnSubcribe.GameObject.AnchoredPosition = new Vector2(hasPage ? ButtonX : 0, ButtonY);
        imgCheck.SetActive(false);
        inputField.Text = GameData.userFacebookEmail;
        inputField.EndEdit = CheckAddress;
    }

    [GeneratedRegex(@"^ *[\w-]+(\.\w+)*@(\w+\.)+\w{2,5} *$", RegexOptions.ECMAScript)]
    private static partial Regex Address();

    private void CheckAddress(string text) => imgCheck.SetActive(!Address().IsMatch(text));

    // Given before it is shown, so that nothing is lost when the game ends here.
    private void ShowReward()
    {
        var isNew = !GameData.isSubscriber;
        GameData.isSubscriber = true;
        Hide();
        if (!isNew) return;
        GameConstan.AddGem("Comingsoon", "Reward_Comingsoon", "Reward", Gems, false);
        BoxReward2020.Present([(REWARD_TYPE.Gems, Gems)]);
    }

    [Template("Prefabs/UIComingSoon")]
    private static GameObject Build() => Popup.Window<UIComingSoonHandle>("UIComingSoon", 620, 440, static (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -90);
        window.Head("feature/title/mail", 330, 12);
        window.Title("News/Title", Tone.Blue);
        popup.btnClose = window.Close(popup.OnClickCloseButton);
        var panel = window.Panel;
        panel.Term("News/Text", 0, 112, 520, 70, 27);
        popup.inputField = panel.Input("", -20, 36, 440, 62, 60);
        popup.imgCheck = panel.Icon("ui/level/no_trash", 238, 36, 50, 50).GameObject;
        popup.toggleAccept = panel.Switch(-200, -46, 92);
        panel.Term("News/Accept", 50, -44, 380, 62, 24, align: HorizontalAlign.Left);
        popup.btnSubcribe = panel.WideButton("News/SignUp", 0, ButtonY, 260, height: 82, click: popup.OnClickSubscribe);
        popup.btnPage = panel.WideButton("News/Page", -ButtonX, ButtonY, 260, Tone.Blue, 82, popup.OnClickSubscribeButton);
        window.PopIn(popup.btnPage, popup.btnSubcribe);
    });
}
