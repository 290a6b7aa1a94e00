namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [NumberedTemplates("Kitchen/Burgers ", 3)]
    private static GameObject Burgers(int level) => AtWork(4, level, dishes: [9, 7, 6, 5, 3, 4], taps: [6, 9, 6, 9, 12]);
}
