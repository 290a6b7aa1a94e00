namespace Talmoria.Tests;

/// <summary>The donut shop at work.</summary>
public abstract class DonutFixture() : KitchenFixture(1)
{
    protected const int Dough = 5;
    protected const int Drinks = 0;

    protected ClockBase Oven(int number) => Station(number);

    protected StorageBase Plate(int number) => Kitchen.lstStorage[number - 1];

    /// <summary>Bakes a donut and puts it on a plate.</summary>
    protected void Bake()
    {
        var oven = 1;
        while (Oven(oven).isNull) oven++;
        Tap(Dough);
        WaitFor(Oven(oven));
        Tap(oven);
    }
}
