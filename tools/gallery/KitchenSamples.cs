/*
 * Shows the first restaurant either at work or in its opening. Donuts stores the upgrade levels,
 * creates the kitchen and attaches this component with its flag; OnStart then opens the equipment,
 * fills the storages and sets off stations, or only runs OpenFood when the flag is set.
 */
namespace Talmoria.Gallery;

/// <summary>Kitchens at work, at each upgrade level.</summary>
internal sealed class KitchenSamples : Component
{
    private static readonly int[] Dishes = [6, 5, 2];

    private bool opens;

    protected override void OnStart()
    {
        var kitchen = ManageRestarant.Instance!;
        if (opens)
        {
            GameSetting.Num_Levels = 10;
            kitchen.OpenFood();
            return;
        }
        for (var item = 1; item <= ConnectDB.GetUpgradeRes(GameSetting.IDRestaurant).Count; item++)
        {
            // Items count from 1 and the list from 0; an item without an object is skipped here
            // but still goes to CheckOpenFood.
            kitchen.LstFood.ElementAtOrDefault(item - 1)?.SetActive(true);
            kitchen.CheckOpenFood(item);
        }
        kitchen.OpenClockJuice();
        GameSetting.isStartGame = true;
        for (var i = 0; i < Dishes.Length; i++)
        {
            if (!kitchen.lstStorage[i].GameObject.ActiveInHierarchy) continue;
            kitchen.lstStorage[i].InitFoodStorage(Dishes[i]);
            kitchen.lstStorage[i].isFull = true;
        }
        for (var i = 1; i < 4; i++) kitchen.LstItemClick[5].RestaurantAction();
        kitchen.LstItemClick[1]._clock!.time = kitchen.LstItemClick[1]._clock!.TimeCook;
    }

    [Template("Kitchen/Donuts 1")]
    private static GameObject Donuts1() => Donuts(1);

    [Template("Kitchen/Donuts 2")]
    private static GameObject Donuts2() => Donuts(2);

    [Template("Kitchen/Donuts 3")]
    private static GameObject Donuts3() => Donuts(3);

    [Template("Kitchen/Donuts open")]
    private static GameObject DonutsOpen() => Donuts(1, true);

    private static GameObject Donuts(int level, bool opens = false)
    {
        GameSetting.IDRestaurant = 1;
        // Stored before the kitchen is created, so that the levels are already in place for it.
        for (var item = 1; item <= 9; item++) DataManager.GetInstance().SetItemUpgradeData(1, item, level);
        var kitchen = Templates.Create("Prefab/Restaurant/Restaurant1")!;
        kitchen.Add<KitchenSamples>(samples => samples.opens = opens);
        // Shrinks on narrow screens and never enlarges: half the normal width gives 0.5, double
        // gives 1.
        kitchen.LocalScale = new Vector2(Math.Min(1, Screen.Size.X / Screen.NormalWidth));
        return kitchen;
    }
}
