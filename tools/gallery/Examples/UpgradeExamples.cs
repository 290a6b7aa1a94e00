namespace Talmoria.Gallery;

/// <summary>The upgrade screen in different kitchens, and what its things show.</summary>
internal static class UpgradeExamples
{
    [Example(typeof(UpgradeController), "Restaurant 1")]
    private static void First(GameObject _)
    {
        Stand(1, 6, 300);
        Have(1, (2, 2), (9, 3));
    }

    [Example(typeof(UpgradeController), "Restaurant 1, foods")]
    private static void Foods(GameObject screen)
    {
        First(screen);
        Show(screen, static kitchen => kitchen.ClickTabCarrot());
    }

    [Example(typeof(UpgradeController), "Restaurant 2")]
    private static void Second(GameObject _) => Stand(2, 25, 10);

    [Example(typeof(UpgradeController), "Restaurant 3, foods")]
    private static void Third(GameObject screen)
    {
        Stand(3, 52, 900);
        Show(screen, static kitchen => kitchen.ClickTabCarrot());
    }

    [Example(typeof(UpgradeController), "Restaurant 4")]
    private static void Fourth(GameObject _) => Stand(4, 85, 900);

    [Example(typeof(UpgradeController), "Restaurant 5")]
    private static void Fifth(GameObject _) => Stand(5, 25, 900);

    [Example(typeof(UpgradeController), "Restaurant 6")]
    private static void Sixth(GameObject _) => Stand(6, 58, 900);

    [Example(typeof(UpgradeController), "Restaurant 7")]
    private static void Seventh(GameObject _) => Stand(7, 88, 900);

    [Example(typeof(UpgradeController), "Restaurant 8, foods")]
    private static void Eighth(GameObject screen)
    {
        Stand(8, 125, 900);
        Show(screen, static kitchen => kitchen.ClickTabCarrot());
    }

    [Example(typeof(UpgradeController), "Gifts open")]
    private static void Gifts(GameObject _)
    {
        Stand(5, 13, 900);
        foreach (var item in (int[])[2, 6]) StoredSettings.Delete($"Unlocked5item{item}");
    }

    [Example(typeof(UpgradeController), "Foods that are delivered")]
    private static void Delivered(GameObject screen)
    {
        Stand(8, 125, 9000);
        Have(8, [.. Enumerable.Range(7, 11).Select(static item => (item, 2))]);
        Show(screen, static kitchen => kitchen.ClickTabCarrot());
    }

    [Example(typeof(UpgradeController), "Bought on its card")]
    private static void BoughtThere(GameObject screen)
    {
        Stand(1, 6, 300);
        Show(screen, static kitchen => kitchen.LstItemUpgrade[0].btnPrice.Click!());
    }

    [Example(typeof(UpgradeController), "To buy")]
    private static void Buy(GameObject screen)
    {
        Stand(1, 6, 300);
        Show(screen, static kitchen => Tap(kitchen, 2));
    }

    [Example(typeof(UpgradeController), "To order")]
    private static void Order(GameObject screen)
    {
        Stand(4, 85, 900);
        Show(screen, static kitchen => Tap(kitchen, 2));
    }

    [Example(typeof(UpgradeController), "Just bought")]
    private static void Bought(GameObject screen)
    {
        Buy(screen);
        screen.Get<UpgradeController>()!.Info.OnClickUpgradeButton();
    }

    [Example(typeof(UpgradeController), "The cook speaks")]
    private static void Speaks(GameObject screen)
    {
        Stand(1, 6, 300);
        Show(screen, static _ => { });
        var overlay = TutorialManage.AddTo(screen.Parent!);
        overlay.SetConversation(Vector2.Zero, Localization.Translate("Tut/UpgradeDone_2"), true, about: screen.Get<UpgradeController>()!.LstItemUpgrade[1].GameObject);
    }

    [Example(typeof(UpgradeController), "Nothing can be paid")]
    private static void Poor(GameObject _) => Stand(2, 25, -120);

    [Example(typeof(UpgradeController), "Coins are missing")]
    private static void Missing(GameObject screen)
    {
        Stand(3, 52, -100);
        Show(screen, static kitchen => Tap(kitchen, 1));
    }

    [Example(typeof(UpgradeController), "One on its way")]
    private static void Ordered(GameObject _)
    {
        Stand(3, 52, 900);
        Have(3, (2, 2));
        Deliveries.Order(3, 2, ConnectDB.GetUpgradeRes(3)[2][2]);
        GameSetting.dictTimeWaitUpgrade["3_2"].TimeClick = GameSetting.ConvertTimeToString(Clock.UtcNow.AddSeconds(-50));
    }

    [Example(typeof(UpgradeController), "On its way")]
    private static void Delivery(GameObject screen)
    {
        Ordered(screen);
        Show(screen, static kitchen => Tap(kitchen, 2));
    }

    [Example(typeof(UpgradeController), "Last level")]
    private static void Last(GameObject screen)
    {
        Stand(2, 25, 10);
        Have(2, (2, 3));
        Show(screen, static kitchen => Tap(kitchen, 2));
    }

    [Example(typeof(UpgradeController), "Opens later")]
    private static void Later(GameObject screen)
    {
        Stand(1, 6, 900);
        Show(screen, static kitchen => Tap(kitchen, 8));
    }

    [Example(typeof(ItemUpgradeDone), "Restaurant 5")]
    private static void Done(GameObject popup)
    {
        Stand(5, 25, 0);
        Have(5, (4, 2));
        popup.Get<ItemUpgradeDone>()!.SetInfo(4, 5);
    }

    [Example(typeof(ItemUpgradeDone), "Several")]
    private static void AllDone(GameObject popup)
    {
        Stand(3, 52, 0);
        foreach (var item in new[] { 1, 2, 4, 6 })
        {
            Have(3, (item, 2));
            popup.Get<ItemUpgradeDone>()!.SetInfo(item, 3);
        }
    }

    private static void Tap(UpgradeController kitchen, int item) => kitchen.LstItemUpgrade[item - 1].OnClickUpgradeButton();

    private static void Show(GameObject screen, Action<UpgradeController> change)
    {
        screen.SetActive(true);
        change(screen.Get<UpgradeController>()!);
    }

    private static void Have(int restaurant, params (int Item, int Level)[] things)
    {
        foreach (var (item, level) in things) DataManager.GetInstance().SetItemUpgradeData(restaurant, item, level);
    }

    private static void Stand(int restaurant, int level, int coins)
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(restaurant > 4 ? 2 : 1, restaurant);
        var data = DataManager.GetInstance();
        var save = data.GetDataWorld(GameSetting.IDWorldMap);
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (level, level + 1, level - 1);
        for (var open = 1; open <= restaurant; open++) data.GetDataRes(open).UnlockRes = "ok";
        foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) StoredSettings.SetText($"Unlocked{restaurant}item{item}", "OK");
        GameConstan.AddCoin("gallery", "earned", "", coins, false);
    }
}
