using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A running level of the donut shop with guests who stay as they are.</summary>
public abstract class TopBarFixture : LevelFixture
{
    protected static TopBar Bar => TopBar.instance!;

    protected static BoostGameplay Boosters => BoostGameplay.Instance!;

    protected static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Begins a level without lessons, and keeps its own guests away.</summary>
    protected void Play(Action? change = null, int level = 20)
    {
        Open(10, () =>
        {
            GameSetting.Num_Levels = level;
            DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 1);
            (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (0, 20, 0);
            GameSetting._timeDelayInitCus = 1000;
            change?.Invoke();
        });
        Assert.True(Game.RunUntil(static () => Taps.CanPress(Bar.ButtonPause.GameObject), 8));
    }

    /// <summary>Seats a guest who waits for an order.</summary>
    protected static CustomerObject Seat(float patience, params int[] dishes)
    {
        var place = Level.lstBar.First(static bar => !bar.IsLock);
        var guest = Templates.Create<CustomerObject>(Level.LstCustomer);
        guest.GameObject.SetActive(true);
        guest.ProductID.AddRange(dishes);
        guest.LstIDFoodTemp.AddRange(dishes);
        guest.StatusObj.ResetBubble();
        guest.StatusObj.BubbleOrder.SetActive(true);
        guest.StatusPopup.SetActive(true);
        guest.StatusObj.TimeLest.timeTemp = patience;
        guest.isOrder = true;
        (place.ObjCustomerCurrent, place.IsLock) = (guest, true);
        GameSetting.LstCustomerCreate.Add(guest);
        UIGameplayManager.Instance!.lstCustomer.Add(guest);
        return guest;
    }

    protected void Tap(GameObject target)
    {
        Taps.Press(target);
        Game.Step(2);
    }
}
