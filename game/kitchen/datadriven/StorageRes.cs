namespace Talmoria;

/// <summary>A plate of the kitchens that are described by data alone.</summary>
public sealed class StorageRes : StorageBase
{
    /// <summary>The template of the dish.</summary>
    public string nameFood = "";

    /// <summary>The dish that a station puts down; toppings make others of it.</summary>
    public int idInit;

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        imgFood?.GameObject.SetActive(false);
        ObjFood = null;
        var picture = DishNumber.ToPicture(ID);
        if (ID == idInit && !Alive(_configFood)) TemplatePlate.Put(this, nameFood, picture);
        else _configFood?.SetFood(picture);
        _clickEffect?.OnClickScaleStorage(null);
    }
}
