namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [Template("Kitchen/Seafood 1")]
    private static GameObject Seafood1() => Seafood(1);

    [Template("Kitchen/Seafood 2")]
    private static GameObject Seafood2() => Seafood(2);

    [Template("Kitchen/Seafood 3")]
    private static GameObject Seafood3() => Seafood(3);

    private static GameObject Seafood(int level) => AtWork(3, level, dishes: [5, 2, 0, 9, 6, 0, 0, 0, 0], taps: [7, 7, 10, 10, 13]);
}
