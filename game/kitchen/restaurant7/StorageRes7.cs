namespace Talmoria;

/// <summary>A plate of the grill house. Each meat and each toast comes as a new dish; toppings are added to it.</summary>
public sealed class StorageRes7 : StorageBase
{
    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        imgFood?.GameObject.SetActive(false);
        ObjFood = null;
        switch (ID)
        {
            case 3: TemplatePlate.Put(this, "Meat", IDFOOD.ID3); break;
            case 11: TemplatePlate.Put(this, "Bread", IDFOOD.ID11); break;
            case > 3 and <= 13: _configFood?.SetFood(DishNumber.ToPicture(ID)); break;
        }
        _clickEffect?.OnClickScaleStorage(null);
    }
}
