namespace Talmoria;

/// <summary>A plate of the donut shop. Its dish is always there; emptying the plate hides it.</summary>
public sealed class StorageRes1 : StorageBase
{
    public StorageRes1() => isDestroy = true;

    /// <summary>What the dish throws on the plate.</summary>
    private GameObject? Shadow => GameObject.Find("shadow");

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        imgFood?.GameObject.SetActive(false);
        Shadow?.SetActive(true);
        if (ID is >= 2 and <= 9)
        {
            if (ID is 2 or 6) _configFood?.GameObject.SetActive(true);
            _configFood?.SetFood((IDFOOD)(ID - 1));
        }
        animation?.Play("BaseFood");
    }

    public override void ServerDone()
    {
        base.ServerDone();
        _configFood?.ResetFood();
        Shadow?.SetActive(false);
    }
}
