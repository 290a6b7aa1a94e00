namespace Talmoria;

/// <summary>
/// Orders, plates and prices count the dishes of a restaurant from 1, with 0 for none. Pictures count them from 0 up to dish 12 and
/// like the others after that.
/// </summary>
public static class DishNumber
{
    private const int LastShifted = 12;

    public static IDFOOD ToPicture(int dish) => dish == 0 ? IDFOOD.NONE : (IDFOOD)(dish <= LastShifted ? dish - 1 : dish);

    public static int FromPicture(IDFOOD picture) => picture == IDFOOD.NONE ? 0 : (int)picture < LastShifted ? (int)picture + 1 : (int)picture;
}
