namespace Talmoria;

/// <summary>Tells what a closed restaurant or the gift at a barred level brings, and how many keys are still missing.</summary>
public sealed class UIRestaurantInfo : PopupBase
{
    private const float CellStep = 104;

    private Image imgRestaurant = null!;
    private Label txtHeader = null!;
    private ProgressView TextKey = null!;
    private GameObject parent = null!;
    private Button btnOK = null!;
    private int level;

    public void OpenWith(int data)
    {
        level = data;
        var restaurant = KeyLock.RestaurantAt(level);
        imgRestaurant.PictureName = KeyLock.PictureOf(level);
        txtHeader.Bind(restaurant != null ? "New Restaurant" : KeyLock.BoxAt(level) != null ? "Giftbox_Title" : "HeaderNewLandMark");
        TextKey.Bar.Value = Math.Min(1, (float)KeyLock.Keys / Math.Max(1, level - 1));
        TextKey.Text.Text = $"{KeyLock.Keys}/{level - 1}";
        btnOK.LabelOf().Bind(KeyLock.Keys < level - 1 ? "Find" : restaurant is { Status: not 1 } ? "OK" : "Unlock");
        if (KeyLock.BoxAt(level) is not { } box) return;
        var rewards = box.GiftBoxx != 0 ? [] : box.Rewards;
        for (var i = 0; i < rewards.Count; i++) parent.Reward((int)rewards[i].Type, $"{rewards[i].Quantity}", (i - (rewards.Count - 1) / 2f) * CellStep, 0, 84);
        if (box.GiftBoxx != 0) parent.Picture("ui/chest/gift_purple_closed", 0, 0, 92);
    }

    /// <summary>Opens what the keys open, or leads to the next key.</summary>
    public void OnClickOKButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        if (KeyLock.Keys < level - 1) ManageLevel.Instance?.AutoShowLevelKey();
        else if (KeyLock.RestaurantAt(level) is not { Status: not 1 }) ManageLevel.Instance?.OpenLevelScreen(KeyLock.Level);
    }

    public void ClosedPopup() => Hide();

    [Template("Prefab/UIRestaurantInfo")]
    private static GameObject Build() => Popup.Window<UIRestaurantInfo>("UIRestaurantInfo", 620, 560, (window, popup) =>
    {
        popup.txtHeader = window.Title("New Restaurant");
        window.Close(popup.ClosedPopup);
        popup.imgRestaurant = window.Panel.Icon("feature/map/new-landmark", 0, 116, 280, 200);
        popup.TextKey = window.Panel.Progress(14, -10, 340);
        window.Panel.Picture("ui/reward/key", -162, -10, 58);
        popup.parent = window.Panel.Area("Rewards", 0, -98, 1, 1);
        popup.btnOK = window.Panel.WideButton("Find", 0, -212, 250, click: popup.OnClickOKButton);
        window.PopIn(popup.btnOK);
    });
}
