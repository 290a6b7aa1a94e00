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
            DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 1);
            GameSetting.Num_Levels = level;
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
        var guest = Scenes.Current.Add("Guest").Add<CustomerObject>();
        var bubble = new GameObject("Bubble", guest.GameObject);
        guest.StatusObj = bubble.Add<StatusObject>(status => status.TimeLest = new GameObject("Patience", bubble).Add<HeartTimeLest>(bar => bar.timeTemp = patience));
        guest.ProductID.AddRange(dishes);
        guest.LstIDFoodTemp.AddRange(dishes);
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
