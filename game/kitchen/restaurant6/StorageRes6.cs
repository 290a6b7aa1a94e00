namespace Talmoria;

/// <summary>A plate of the bakery. Bread and eggs come as new dishes, to which toppings are added; a cake is a single picture.</summary>
public sealed class StorageRes6 : StorageBase
{
    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        imgFood?.GameObject.SetActive(false);
        ObjFood = null;
        switch (ID)
        {
            case 2: TemplatePlate.Put(this, "Bread", IDFOOD.ID2); break;
            case 6: TemplatePlate.Put(this, "Egg", IDFOOD.ID6); break;
            case > 2 and < 10: _configFood?.SetFood(DishNumber.ToPicture(ID)); break;
            case >= 10 and <= 12: ShowCake(ID); break;
        }
        if (ID is >= 2 and <= 5) _clickEffect?.OnClickScaleStorage(null);
    }

    private void ShowCake(int dish)
    {
        if (imgFood == null) return;
        imgFood.PictureName = ConfigFoodRes6.CakePicture(dish);
        imgFood.GameObject.SetActive(true);
    }
}
