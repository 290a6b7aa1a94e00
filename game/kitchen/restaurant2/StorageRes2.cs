namespace Talmoria;

/// <summary>A plate of the pancake house. Its dish is always there; emptying the plate hides it.</summary>
public sealed class StorageRes2 : StorageBase
{
    public StorageRes2() => isDestroy = true;

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        imgFood?.GameObject.SetActive(false);
        ObjFood = null;
        if (_configFood is not { } dish) return;
        if (ID is 2 or 6) dish.GameObject.SetActive(true);
        if (ID is >= 2 and <= 9) dish.SetFood(DishNumber.ToPicture(ID));
        GameSetting.AnimFood(dish.GameObject, 0);
    }

    public override void ServerDone()
    {
        base.ServerDone();
        _configFood?.ResetFood();
    }
}
