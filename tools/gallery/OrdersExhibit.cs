/*
 * Shows order bubbles for one restaurant at one upgrade level. Prepare reads both numbers from the
 * state, goes to that restaurant and stores the level for its items. Show takes the restaurant
 * from GameSetting, so it relies on Prepare having run, and places one guest for each order in a
 * grid.
 */
using System.Globalization;

namespace Talmoria.Gallery;

/// <summary>What guests can order in a restaurant, at each upgrade level: every dish alone, then in threes.</summary>
internal sealed class OrdersExhibit() : Exhibit("orders", "Orders")
{
    private const int Columns = 10;
    private const float Width = 126;
    private const float Height = 236;
    private const int MostDishes = 3;

    public override IReadOnlyList<string> States => [.. from restaurant in Enumerable.Range(1, 8) from level in Enumerable.Range(1, 3) select $"{restaurant} level {level}"];

    public override void Prepare(string? state)
    {
        ConnectDB.LoadDataGame();
        // "3 level 2" gives 3 and 2. A state is required here, as there is no default for null.
        int[] numbers = [.. state!.Split(" level ").Select(static number => int.Parse(number, CultureInfo.InvariantCulture))];
        GameSetting.GoTo(numbers[0] < 5 ? 1 : 2, numbers[0]);
        foreach (var item in ConnectDB.GetUpgradeRes(numbers[0]).Keys) DataManager.GetInstance().SetItemUpgradeData(numbers[0], item, numbers[1]);
    }

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        stage.Fill("kitchen/room_res1", 0, 0, Math.Max(Screen.NormalWidth, stage.Size.X), Screen.Height);
        GameSetting.TIME_CUS = 60;
        var dishes = Recipes.DishesOf(GameSetting.IDRestaurant).Order().ToArray();
        // Chunk leaves the remainder as a shorter last order: seven dishes give seven single
        // orders and then groups of 3, 3 and 1.
        var orders = dishes.Select(static dish => new[] { dish }).Concat(dishes.Chunk(MostDishes)).ToArray();
        for (var i = 0; i < orders.Length; i++)
        {
            var guest = Templates.Create("Prefab/Customer", stage)!;
            guest.SetActive(true);
            var customer = guest.Get<CustomerObject>()!;
            customer.ObjBG.SetActive(false);
            customer.ProductID.AddRange(orders[i]);
            customer.StatusObj.ResetBubble();
            customer.StatusObj.ObjCanvas.Layer = "Player4";
            customer.StatusPopup.SetActive(true);
            customer.StatusObj.Show(orders[i][0], orders[i].ElementAtOrDefault(1), orders[i].ElementAtOrDefault(2), orders[i].Length);
            // Ten to a row, centred, from the top row at 236 downwards: i = 12 lies in column 2 of
            // row 1, at x -315 and y 0.
            customer.StatusObj.BubbleOrder.Position = new Vector2((i % Columns - (Columns - 1) / 2f) * Width, (1 - i / Columns) * Height);
        }
    }
}
