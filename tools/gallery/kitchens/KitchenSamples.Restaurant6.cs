namespace Talmoria.Gallery;

internal sealed partial class KitchenSamples
{
    [NumberedTemplates("Kitchen/Bakery ", 3)]
    private static GameObject Bakery(int level) =>
        AtWork(6, level, dishes: [2, 2, 2, 6, 6, 0, 11, 12, 10], taps: [1, 1, 5, 5, 6, 0, 0, 3, 4, 4, 14], static kitchen => kitchen.lstStorage[0].InitFoodStorage(5));
}
