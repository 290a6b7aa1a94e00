namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [Template("Kitchen/Pizza 1")]
    private static GameObject Pizza1() => Pizza(1);

    [Template("Kitchen/Pizza 2")]
    private static GameObject Pizza2() => Pizza(2);

    [Template("Kitchen/Pizza 3")]
    private static GameObject Pizza3() => Pizza(3);

    private static GameObject Pizza(int level) => AtWork(8, level, dishes: [], taps: [4, 5], static kitchen =>
    {
        foreach (var toppings in new int[][] { [8, 9, 10, 11], [10, 11] })
        {
            Prepare([6, 7, .. toppings]);
            ((StorageRes8)kitchen.lstStorage[0]).CookPizza();
        }
        Prepare([6, 7, 9, 10, 6, 7, 6]);
        kitchen.Delay(static () =>
        {
            foreach (var machine in new[] { 4, 5 })
            {
                var clock = ManageRestarant.Items[machine]._clock!;
                clock.time = clock.TimeCook;
            }
        }, 1);
        kitchen.Delay(() => Prepare([12, 13, 12, 4, 5]), 1.2f);

        void Prepare(int[] items)
        {
            foreach (var item in items) kitchen.LstItemClick[item].RestaurantAction();
        }
    });
}
