namespace Talmoria;

/// <summary>Tells what is new in this version, with a little gift.</summary>
public sealed class WhatNew : PopupBase
{
    private const int FreeMinutes = 30;

    public Label txtContent = null!;
    public Button btnYes = null!;

    private string keyversion = "";
    private bool isclick;

    public override NamePopups GetNamePopup() => NamePopups.WhatNew;

    public void ClickbtnYes()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isclick) return;
        isclick = true;
        GameConstan.AddInfinityHeart(FreeMinutes);
        StoredSettings.SetText("ThanksVersion", keyversion);
        Hide();
    }

    /// <summary>The start of the game, which may have waited for this, goes on.</summary>
    public override void Hide()
    {
        DataController.Instance?.StartGame();
        base.Hide();
    }

    protected override void OnWake()
    {
        keyversion = Services.Device.AppVersion;
        UpdateUI();
    }

    private void UpdateUI()
    {
        var term = "What new/Content_" + keyversion;
        txtContent.Bind(Localization.HasTerm(term) ? term : "What new/Content_Defauft");
    }

    [Template("Prefabs/WhatNew")]
    private static GameObject Build() => Popup.Window<WhatNew>("WhatNew", 620, 500, static (window, popup) =>
    {
        Bundles.Load("feature");
        window.Title("What new/Header", Tone.Blue);
        var panel = window.Panel;
        panel.Icon("feature/news/news", -150, 90, 230, 190);
        panel.BigReward((int)REWARD_TYPE.HeartIntiny, $"{FreeMinutes}m", 150, 90, 130);
        popup.txtContent = panel.Text("", 0, -62, 530, 100, 25);
        popup.btnYes = panel.WideButton("Clam", 0, -176, 260, height: 82, click: popup.ClickbtnYes);
        popup.btnYes.GameObject.Add<BackButton>();
        window.PopIn(popup.btnYes);
    });
}
