using Talmoria.GameServer;

namespace Talmoria;

/// <summary>Shows how far another device of the player has come; the game goes on from there.</summary>
public sealed class ConfirmLogin : PopupBase
{
    private static Instance<ConfirmLogin> instance;

    private Label txtMap = null!;
    private Label txtLevel = null!;
    private Label txtGem = null!;
    private Label txtCoin = null!;
    private Image coin = null!;
    private Button btnConfirm = null!;
    private Action? _actionChooseData;

    public static ConfirmLogin? Instance => instance.Value;

    public void OpenWith(StorageData save, Action take)
    {
        _actionChooseData = take;
        txtMap.Text = Localization.Translate($"Map{save.mapId + 4}");
        txtLevel.Text = $"{Localization.Translate("Level")} {save.levelId}";
        (txtGem.Text, txtCoin.Text) = ($"{save.playerGem}", $"{save.coins}");
        coin.Picture = Pictures.Get(RewardPictures.CoinOf(save.mapId));
    }

    /// <summary>Takes the save. Until it is there the window stays: below it lies the former game.</summary>
    public void onClickConfirm()
    {
        AudioManage.instance.PlayButtonNormalClick();
        btnConfirm.Interactable = false;
        var take = _actionChooseData;
        _actionChooseData = null;
        take?.Invoke();
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/UIConfirmLogin")]
    private static GameObject Build() => Popup.Window<ConfirmLogin>("UIConfirmLogin", 600, 470, (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -52);
        window.Head("feature/popup/devices", 240, 24);
        window.Title("Save/Title");
        window.Panel.Term("Save/Found", 0, 115, 500, 100, 28);
        popup.txtMap = window.Panel.Text("", -115, 30, 220, 50, 32, "Plum");
        popup.txtLevel = window.Panel.Text("", 115, 30, 220, 50, 32, "Plum");
        var gems = window.Panel.Counter("ui/reward/gem", -115, -45, 180);
        var coins = window.Panel.Counter(RewardPictures.CoinOf(1), 115, -45, 180);
        (popup.txtGem, popup.txtCoin, popup.coin) = (gems.Text, coins.Text, coins.Icon);
        popup.btnConfirm = window.Panel.WideButton("Result/Continue", 0, -145, 260, click: popup.onClickConfirm);
        window.PopIn(popup.btnConfirm);
    });
}
