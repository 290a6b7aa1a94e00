namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [Template("Kitchen/Breakfast 1")]
    private static GameObject Breakfast1() => Breakfast(1);

    [Template("Kitchen/Breakfast 2")]
    private static GameObject Breakfast2() => Breakfast(2);

    [Template("Kitchen/Breakfast 3")]
    private static GameObject Breakfast3() => Breakfast(3);

    private static GameObject Breakfast(int level) => AtWork(2, level, dishes: [5, 3, 0, 9, 7, 6], taps: [7, 7, 7, 10, 10, 10, 13]);
}
