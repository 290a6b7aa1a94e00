namespace Talmoria;

/// <summary>A plate of the bakery. Bread and eggs come as new dishes, to which toppings are added; a cake is a single picture.</summary>
public sealed class StorageRes6 : StorageBase
{
    private static readonly Dictionary<int, string> Plain = new() { [2] = "Bread", [6] = "Egg" };

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        TemplatePlate.Show(this, ID, Plain);
        if (ID >= 10) ShowCake(ID);
        if (ID is >= 2 and <= 5) _clickEffect?.OnClickScaleStorage(null);
    }

    private void ShowCake(int dish)
    {
        if (imgFood == null) return;
        imgFood.PictureName = ConfigFoodRes6.CakePicture(dish);
        imgFood.GameObject.SetActive(true);
    }
}
