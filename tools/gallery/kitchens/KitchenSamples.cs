namespace Talmoria.Gallery;

/// <summary>Kitchens at work, at each upgrade level.</summary>
internal sealed partial class KitchenSamples : Component
{
    private Action<ManageRestarant> work = null!;

    protected override void OnStart() => work(ManageRestarant.Instance!);

    /// <summary>A kitchen in full swing: these dishes lie on its plates, these items were tapped one after the other.</summary>
    private static GameObject AtWork(int restaurant, int level, int[] dishes, int[] taps, Action<ManageRestarant>? more = null) => Create(restaurant, level, kitchen =>
    {
        for (var item = 1; item <= ConnectDB.GetUpgradeRes(restaurant).Count; item++)
        {
            kitchen.LstFood.ElementAtOrDefault(item - 1)?.SetActive(true);
            kitchen.CheckOpenFood(item);
            foreach (var keeper in kitchen.Keepers) keeper.MakeRoom(item);
        }
        kitchen.OpenClockJuice();
        GameSetting.EnterLevelState(LevelState.Playing);
        foreach (var (plate, dish) in kitchen.lstStorage.Zip(dishes))
        {
            if (dish == 0 || !plate.GameObject.ActiveInHierarchy) continue;
            plate.InitFoodStorage(dish);
            plate.isFull = true;
        }
        foreach (var item in taps) kitchen.LstItemClick[item].RestaurantAction();
        more?.Invoke(kitchen);
        kitchen.Delay(static () =>
        {
            // The first one that cooks is ready.
            var first = ManageRestarant.Items.Select(static item => item._clock).FirstOrDefault(static clock => clock is { isNull: true });
            if (first != null) first.time = first.TimeCook;
        }, 0.5f);
    });

    private static GameObject Create(int restaurant, int level, Action<ManageRestarant> work)
    {
        GameSetting.GoTo(restaurant < 5 ? 1 : 2, restaurant);
        foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) DataManager.GetInstance().SetItemUpgradeData(restaurant, item, level);
        Common.LoadFoodPrice(restaurant);
        var kitchen = Templates.Create(KitchenContent.PathOf(restaurant))!;
        kitchen.Add<KitchenSamples>(samples => samples.work = work);
        kitchen.LocalScale = new Vector2(Math.Min(1, Screen.Size.X / Screen.NormalWidth));
        return kitchen;
    }
}
