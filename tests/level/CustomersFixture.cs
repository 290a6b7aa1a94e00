using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A running level into which guests only come when a test lets them in.</summary>
public abstract class CustomersFixture : LevelFixture
{
    protected const int Patience = 20;

    /// <summary>Begins a level in which guests wait for twenty seconds.</summary>
    protected void Play(Action? change = null)
    {
        Open(10, () =>
        {
            (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level, GameSetting.TIME_CUS) = (0, 50, 0, Patience);
            GameSetting._timeDelayInitCus = 1000;
            GameData.OnSetLevelUnlock(1, 20);
            change?.Invoke();
        });
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame, 10));
    }

    /// <summary>Lets a guest with an order in.</summary>
    protected static CustomerObject LetIn(params int[] dishes)
    {
        GameSetting._infoCusLevel = new() { [0] = new() { IDFood1 = dishes.ElementAtOrDefault(0), IDFood2 = dishes.ElementAtOrDefault(1), IDFood3 = dishes.ElementAtOrDefault(2) } };
        GameSetting.Max_Cus = 1;
        Assert.True(Level.CreateCustomer());
        return GameSetting.LstCustomerCreate[^1];
    }

    /// <summary>Lets a guest in and waits until the guest has ordered.</summary>
    protected CustomerObject Seat(params int[] dishes)
    {
        var guest = LetIn(dishes);
        Assert.True(Game.RunUntil(() => guest.isOrder, 10));
        return guest;
    }

    protected static void Serve(CustomerObject guest, int dish) => Level.ServeCustomer(dish, Level.GameObject, null, null, true, false, false, guest);
}
