namespace Talmoria;

/// <summary>A plate of the seafood restaurant. Its dish is always there; emptying the plate hides it.</summary>
public sealed class StorageRes3 : StorageBase
{
    public ConfigFoodRes3? _foodConfig;

    public StorageRes3() => isDestroy = true;

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        ObjFood = null;
        if (_foodConfig is not { } dish) return;
        if (ID == 10) dish.GameObject.SetActive(true);
        if (ID > 1) dish.SetFood(DishNumber.ToPicture(ID));
        GameSetting.AnimFood(dish.GameObject, 0);
    }

    public override void ServerDone()
    {
        base.ServerDone();
        _foodConfig?.ResetFood();
    }

    /// <summary>Serves the dish; two quick taps don't throw it away.</summary>
    public void OnClickServeSoup()
    {
        _clickEffect?.OnClick();
        if (isFull) Serve();
    }
}
