namespace Talmoria;

/// <summary>A topping of a kitchen that is described by data alone.</summary>
public sealed class ItemClickFood : ItemClickBase
{
    public StorageBase[] _storageBase = [];

    /// <summary>The upgrade item that tells how many plates are in use.</summary>
    public int idItemCheckUpgrade;

    /// <summary>The dishes that it fits, and what it makes of each.</summary>
    public int[] lstIDFoodCheck = [];
    public int[] lstIDFoodConfig = [];

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        AudioManage.instance.PlayGetPlate();
        TapVerbs.AddTopping(new ToppingMap(lstIDFoodCheck, lstIDFoodConfig), _storageBase.Take(LevelOf(idItemCheckUpgrade)));
    }
}
