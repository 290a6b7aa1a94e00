namespace Talmoria;

/// <summary>Tells on the title that there is a newer version of the game. One that is needed leaves no other way, if it can be had anywhere.</summary>
public sealed class CheckNewVersion : PopupBase
{
    private const float ThankTime = 1.5f;
    private const float ThankSize = 52;

    private Label text = null!;
    private Button btnOK = null!;
    private Button btnLater = null!;

    /// <summary>Hides the way past the update when the button's word is "YES".</summary>
    public void ShowInfo(string button)
    {
        if (button != "YES") return;
        btnLater.GameObject.SetActive(false);
        btnOK.GameObject.LocalPosition = btnOK.GameObject.LocalPosition with { X = 0 };
    }

    /// <summary>Opens the store. Without one the player is thanked, and the game begins.</summary>
    public void OnClick()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (GameConstan.URL_UPDATE.Length == 0)
        {
            text.Bind("Setting/Thanks");
            (text.Size, text.GameObject.AnchoredPosition) = (ThankSize, new Vector2(0, -24));
            foreach (var button in (Button[])[btnOK, btnLater]) button.GameObject.SetActive(false);
            Delay(Begin, ThankTime);
        }
        else if (GameConstan.HasInternet()) Services.Device.OpenLink(GameConstan.URL_UPDATE);
        else Templates.Create<UINoInternetHandle>(GameObject).GameObject.SetActive(true);
    }

    public void ClickLater()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Begin();
    }

    private void Begin()
    {
        Hide();
        DataController.Instance?.StartGame();
    }

    [Template("Startup/Update")]
    private static GameObject Build()
    {
        Bundles.Load("common");
        return Popup.Window<CheckNewVersion>("Update", 620, 360, (window, update) =>
        {
            window.Head("feature/popup/update", 210, 24);
            window.Title("Update1", Tone.Green);
            update.text = window.Panel.Term("Update/Text", 0, 30, 520, 130, 28);
            update.btnLater = window.Panel.WideButton("Result/Later", -140, -108, 240, Tone.Grey, click: update.ClickLater);
            update.btnOK = window.Panel.WideButton("MissionNew/Update", 140, -108, 240, click: update.OnClick);
        });
    }
}
