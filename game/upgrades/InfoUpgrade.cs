using System.Globalization;

namespace Talmoria;

/// <summary>What the next level of a thing brings, and the button that buys it.</summary>
public sealed class InfoUpgrade : Component
{
    private const string Source = "BUY_UPGRADE";

    private readonly List<(Image Icon, Localize Title, Label Values, GameObject Root)> rows = [];
    private readonly List<Image> stars = [];
    private Label txtName = null!;
    private Image imgItem = null!;
    private Label txtNote = null!;
    private Button btnUpgrade = null!;
    private Label txtGems = null!;
    private Image imgGems = null!;
    private Button btnGetnowGem = null!;
    private ItemUpgradeHandlde? item;

    /// <summary>Runs when a thing has reached its next level.</summary>
    public Action? Upgraded { get; set; }

    public Button BuyButton => btnUpgrade;

    private int Restaurant => item!.Restaurant;

    /// <summary>The gems that take the place of missing coins, and the price in gems.</summary>
    private int GemsFor(ItemUpgrade next) => next.PriceGem + DivideUp(Math.Max(0, next.PriceCoin - GameConstan.GetCoin()), ConnectDB.GetGemRestConvert(Restaurant));

    public static InfoUpgrade Create(GameObject parent, float x, float y)
    {
        var card = parent.Card(Tone.Purple, "", x, y, 262, 458);
        return card.Add<InfoUpgrade>(info =>
        {
            info.txtName = card.GetInChildren<Label>()!;
            info.imgItem = card.Icon("ui/gift", 0, 112, 150, 118);
            for (var i = 0; i < 3; i++) info.stars.Add(card.Picture("ui/star_empty", (i - 1) * 42, 26, 40));
            for (var i = 0; i < 2; i++)
            {
                var row = card.Area("Row", 0, -26 - i * 54, 240, 54);
                var title = row.Term("Up10", 24, 13, 184, 26, 19, align: HorizontalAlign.Left);
                info.rows.Add((row.Icon("ui/clock", -94, 0, 38, 38), title.GameObject.Get<Localize>()!, row.Text("", 24, -12, 184, 28, 24, align: HorizontalAlign.Left), row));
            }
            info.txtNote = card.Text("", 0, -129, 232, 30, 19);
            info.btnUpgrade = card.IconButton("ui/reward/coin", "0", 0, -177, 214, height: 70, click: info.OnClickUpgradeButton);
            info.imgGems = info.btnUpgrade.GameObject.Icon("ui/reward/gem", 30, 3, 34, 34);
            info.txtGems = info.btnUpgrade.GameObject.Text("", 76, 3, 60, 40, 27, "Green");
            info.btnGetnowGem = card.IconButton("ui/reward/gem", "0", 0, -177, 214, Tone.Orange, 70, info.GetNowGem);
        });
    }

    public void SetUIItem(ItemUpgradeHandlde shown)
    {
        item = shown;
        Refresh();
    }

    public void Refresh()
    {
        if (item == null) return;
        var (level, current, next) = (item.Level, item.Rows[item.Level - 1], item.Next);
        var left = Deliveries.TimeLeft(Restaurant, item.id);
        txtName.Text = Localization.Translate($"Upgrade/Res{Restaurant}Item{item.id}");
        imgItem.PictureName = ItemUpgradeHandlde.PictureOf(Restaurant, item.Rows[0], Math.Min(level + 1, item.Rows.Count));
        for (var i = 0; i < stars.Count; i++) stars[i].PictureName = i < level ? "ui/star" : "ui/star_empty";
        ShowValues(current, next);
        var canBuy = !item.IsLocked && !item.IsFull && left == null;
        btnUpgrade.GameObject.SetActive(canBuy);
        btnGetnowGem.GameObject.SetActive(left != null);
        txtNote.Text = Note(left, canBuy, next);
        if (left is { } seconds) btnGetnowGem.LabelOf().Text = $"{Localization.Translate("Upgrade/btn_GetNow")} {GemsToFinish(seconds)}";
        if (canBuy) ShowPrice(next);
    }

    /// <summary>Buys the next level: what applies at once is there at once, the rest is delivered.</summary>
    public void OnClickUpgradeButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (item is not { IsLocked: false, IsFull: false } bought || Deliveries.TimeLeft(Restaurant, bought.id) != null) return;
        var next = bought.Next;
        if (!Pay(Math.Min(next.PriceCoin, GameConstan.GetCoin()), GemsFor(next))) return;
        if (next.TimeWait > 0)
        {
            Deliveries.Order(Restaurant, bought.id, next.TimeWait);
            Refresh();
            return;
        }
        DataManager.GetInstance().SetItemUpgradeData(Restaurant, bought.id, bought.Level + 1);
        Finished();
    }

    private void GetNowGem()
    {
        AudioManage.instance.PlayButtonClick();
        if (item == null || Deliveries.TimeLeft(Restaurant, item.id) is not { } left || !Pay(0, GemsToFinish(left))) return;
        Deliveries.Finish(Restaurant, item.id);
        Finished();
    }

    private void Finished()
    {
        AudioManage.instance.PlayButtonUpgrade();
        AudioManage.instance.PlayUpgrade();
        item!.OnPlayEffect();
        Upgraded?.Invoke();
    }

    private bool Pay(int coins, int gems)
    {
        if (GameConstan.GetGem() < gems)
        {
            txtNote.Text = $"{Localization.Translate("Upgrade/NotEnoughGems")} ({GameConstan.GetGem()}/{gems})";
            if (Templates.Exists("Prefabs/ShopAI")) UIController.Instance?.InitShopAI(gems - GameConstan.GetGem());
            return false;
        }
        var detail = $"Res_{Restaurant}_Item_{item!.id}";
        GameSetting.AddScoreDailyTask(6, 1);
        GameSetting.AddScoreDailyTask(5, coins);
        if (coins > 0) GameConstan.AddCoin(Source, "spent", detail, -coins, false);
        if (gems > 0) GameConstan.AddGem(Source, "spent", detail, -gems, false);
        RewardFlight.RefreshCounters();
        return true;
    }

    private void ShowValues(ItemUpgrade current, ItemUpgrade next)
    {
        (string Icon, string Title, int From, int To, string Unit)[] values =
            [("ui/clock", "Up10", current.Time, next.Time, " s"), ("ui/reward/coin", "Up3", current.CostCoin, next.CostCoin, ""), ("ui/icon/backpack", "Up11", current.Slot, next.Slot, "")];
        var shown = values.Where(static value => value is { From: > 0, To: > 0 }).Take(rows.Count).ToList();
        for (var i = 0; i < rows.Count; i++)
        {
            var (icon, title, label, root) = rows[i];
            root.SetActive(i < shown.Count);
            if (i >= shown.Count) continue;
            (icon.PictureName, title.Term) = (shown[i].Icon, shown[i].Title);
            label.Text = shown[i].From == shown[i].To ? $"{shown[i].To}{shown[i].Unit}" : $"{shown[i].From} » {shown[i].To}{shown[i].Unit}";
        }
    }

    private void ShowPrice(ItemUpgrade next)
    {
        var gems = GemsFor(next);
        btnUpgrade.LabelOf().Text = Math.Min(next.PriceCoin, GameConstan.GetCoin()).ToString(CultureInfo.InvariantCulture);
        imgGems.GameObject.SetActive(gems > 0);
        txtGems.Text = gems > 0 ? gems.ToString(CultureInfo.InvariantCulture) : "";
    }

    private string Note(int? left, bool canBuy, ItemUpgrade next)
    {
        if (item!.IsLocked) return Localization.Translate("Upgrade/Up51").Replace("{0}", item.Rows[0].levelUnlock.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
        if (left is { } seconds) return $"{Localization.Translate("Upgrade/ContentTime")} {TimeText(seconds)}";
        if (!canBuy) return "";
        if (next.PriceCoin > GameConstan.GetCoin()) return $"{Localization.Translate("Upgrade/NotEnoughCoins")} ({GameConstan.GetCoin()}/{next.PriceCoin})";
        return next.TimeWait > 0 ? $"{Localization.Translate("Upgrade/ContentTime")} {TimeText(next.TimeWait)}" : "";
    }

    private int GemsToFinish(int seconds) => DivideUp(seconds, ConnectDB._tblRevertUpgrade.GetValueOrDefault(Restaurant)?.Revert_Time_Gem ?? 60);

    private static int DivideUp(int number, int by) => (number + by - 1) / by;

    private static string TimeText(int seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
}
