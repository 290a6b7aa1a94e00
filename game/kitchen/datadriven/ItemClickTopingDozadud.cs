namespace Talmoria;

/// <summary>A topping that is cooked several portions at a time, in a kitchen that is described by data alone.</summary>
public sealed class ItemClickTopingDozadud : ItemClickBase
{
    public StorageBase[] _storageBase = [];

    /// <summary>The upgrade item that tells how many plates are in use.</summary>
    public int idItemCheckUpgrade;

    /// <summary>The dishes that it fits, and what it makes of each.</summary>
    public int[] lstIDFoodCheck = [];
    public int[] lstIDFoodConfig = [];

    /// <summary>The portions left.</summary>
    public int indexCheck;

    /// <summary>How the name of the picture begins that shows the portions left.</summary>
    public string _name = "";

    public Image? imageFood;
    public bool changeImageFood;

    /// <summary>The upgrade item that tells how many portions are cooked at once.</summary>
    public int idItem;

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        AudioManage.instance.PlayGetPlate();
        if (_clock is not { } pan) return;
        if (indexCheck == 0 && pan.isComplete) indexCheck = LevelOf(idItem);
        if (indexCheck == 0) TapVerbs.WaitFor(pan);
        if (indexCheck == 0 || TapVerbs.AddTopping(new ToppingMap(lstIDFoodCheck, lstIDFoodConfig), _storageBase.Take(LevelOf(idItemCheckUpgrade))) == null) return;
        indexCheck--;
        if (changeImageFood && imageFood != null) imageFood.PictureName = $"{_name}{indexCheck}";
        if (indexCheck > 0) return;
        pan.isComplete = false;
        pan.GameObject.SetActive(true);
    }
}
