namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [Template("Kitchen/Donuts 1")]
    private static GameObject Donuts1() => Donuts(1);

    [Template("Kitchen/Donuts 2")]
    private static GameObject Donuts2() => Donuts(2);

    [Template("Kitchen/Donuts 3")]
    private static GameObject Donuts3() => Donuts(3);

    [Template("Kitchen/Donuts open")]
    private static GameObject DonutsOpen() => Create(1, 1, static kitchen =>
    {
        GameSetting.Num_Levels = 10;
        kitchen.OpenFood();
    });

    [Template("Kitchen/Donut that nobody wants")]
    private static GameObject Refused() =>
        AtWork(
            1, 1, dishes: [6, 5], taps: [],
            static kitchen => kitchen.Delay(() => ManageRestarant.Tap(kitchen.lstStorage[0].GameObject, static () => ManageRestarant.Answer(false)), 1));

    private static GameObject Donuts(int level) => AtWork(1, level, dishes: [6, 5, 2], taps: [5, 5, 5]);
}
