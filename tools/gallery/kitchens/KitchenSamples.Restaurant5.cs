namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [NumberedTemplates("Kitchen/Bistro ", 3)]
    private static GameObject Bistro(int level) => AtWork(5, level, dishes: [2, 2, 0, 6, 6, 6], taps: [1, 1, 2, 4, 4, 5, 0, 0, 3, 3, 6]);
}
