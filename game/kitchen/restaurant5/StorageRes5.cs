namespace Talmoria;

/// <summary>A plate of the bistro. Each duck and each fish comes as a new dish; toppings are added to it.</summary>
public sealed class StorageRes5 : StorageBase
{
    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        imgFood?.GameObject.SetActive(false);
        ObjFood = null;
        switch (ID)
        {
            case 2: TemplatePlate.Put(this, "Duck", IDFOOD.ID2); break;
            case 6: TemplatePlate.Put(this, "Fish", IDFOOD.ID6); break;
            case > 2 and < 10: _configFood?.SetFood(DishNumber.ToPicture(ID)); break;
        }
        if (_configFood != null) GameSetting.AnimFood(_configFood.GameObject, 0);
    }
}
