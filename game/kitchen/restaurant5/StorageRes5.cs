namespace Talmoria;

/// <summary>A plate of the bistro. Each duck and each fish comes as a new dish; toppings are added to it.</summary>
public sealed class StorageRes5 : StorageBase
{
    private static readonly Dictionary<int, string> Plain = new() { [2] = "Duck", [6] = "Fish" };

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        TemplatePlate.Show(this, ID, Plain);
        if (_configFood != null) GameSetting.AnimFood(_configFood.GameObject, 0);
    }
}
