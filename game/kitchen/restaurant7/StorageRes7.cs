namespace Talmoria;

/// <summary>A plate of the grill house. Each meat and each toast comes as a new dish; toppings are added to it.</summary>
public sealed class StorageRes7 : StorageBase
{
    private static readonly Dictionary<int, string> Plain = new() { [3] = "Meat", [11] = "Bread" };

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        TemplatePlate.Show(this, ID, Plain);
        _clickEffect?.OnClickScaleStorage(null);
    }
}
