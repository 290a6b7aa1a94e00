using System.Text.RegularExpressions;

namespace Talmoria;

/// <summary>Lets players sign up for news by e-mail; the first time there are gems for it.</summary>
public sealed partial class UIComingSoonHandle : PopupBase
{
    private const int Gems = 5;

    public InputField inputField = null!;
    public Toggle toggleAccept = null!;
    public Button btnSubcribe = null!;
    public Button btnClose = null!;

    /// <summary>Marks an address that can't be right, or terms that aren't accepted.</summary>
    public GameObject imgCheck = null!;

    public void OnClickSubscribe()
    {
        AudioManage.instance.PlayButtonNormalClick();
        CheckAddress(inputField.Text);
        if (!toggleAccept.IsOn) imgCheck.SetActive(true);
        if (imgCheck.ActiveSelf) return;
        if (!UIController.RequireInternet()) return;
        ShowReward();
    }

    public void OnClickCloseButton()
    {
        AudioManage.instance.PlayButtonClose();
        Hide();
    }

    protected override void OnEnable()
    {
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
        popup.btnSubcribe = panel.WideButton("News/SignUp", 0, -146, 280, height: 82, click: popup.OnClickSubscribe);
        window.PopIn(popup.btnSubcribe);
    });
}
