namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [NumberedTemplates("Kitchen/Grill ", 3)]
    private static GameObject Grill(int level) => AtWork(7, level, dishes: [3, 3, 3, 11, 11, 11], taps: [3, 4, 4, 5, 6, 0, 0, 2, 2, 1, 7]);
}
