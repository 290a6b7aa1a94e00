namespace Talmoria;

/// <summary>The picture of a dish, made of layers.</summary>
public abstract class ConfigFoodBase : KitchenThing
{
    public IDFOOD _idFood;

    /// <summary>The picture belongs to an order: it shows its dish by itself.</summary>
    public bool isFoodBubble;

    public virtual void SetFood(IDFOOD _id)
    {
        _idFood = _id;
        Config();
    }

    /// <summary>Shows the layers of the dish.</summary>
    public virtual void Config() { }

    public virtual void ResetFood() { }

    protected override void OnStart()
    {
        if (isFoodBubble) Config();
    }
}
