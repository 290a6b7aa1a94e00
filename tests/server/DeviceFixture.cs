using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>One player with an account on several devices.</summary>
public abstract class DeviceFixture : IDisposable
{
    protected readonly ServerFixture house = new();

    protected static DataManager Data => DataManager.GetInstance();

    protected static DataCurrency Wallet => Data.m_DataCurrency;

    protected static (int Gems, int Upgrade, int Stars) Progress
    {
        get => (Wallet.Gems, Data.GetItemUpgradeData(1, 2), Data.GetLevelStage(1, 5));
        set
        {
            Wallet.Gems = value.Gems;
            Data.SetItemUpgradeData(1, 2, value.Upgrade);
            Data.SetLevelStage(1, 5, value.Stars);
        }
    }

    protected static int Level
    {
        get => Data.GetDataWorld(1).UnlockState;
        set => Data.GetDataWorld(1).UnlockState = value;
    }

    public void Dispose()
    {
        house.Dispose();
        GC.SuppressFinalize(this);
    }

    // Plays on the first device, and tells the code to its account.
    protected string AccountWith(int level, Action? change = null)
    {
        var code = "";
        Begin("first");
        Level = level;
        change?.Invoke();
        house.Push();
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 10));
        return code;
    }

    protected void Begin(string device, string code = "")
    {
        house.Play(device);
        house.LogIn();
        SignIn(code);
        GameSetting.SetTutorial("Tutorial11", 1);
    }

    // The first device has come further than the second one, on which something was played too.
    protected void BeAskedOnSecondDevice()
    {
        var code = AccountWith(level: 12);
        house.Play("second");
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Game.Load(1);
        house.LogIn();
        Wallet.Gems++;
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 10));
    }

    protected void Resume(string device)
    {
        house.Play(device);
        house.LogIn();
        house.Game.Run(60);
    }

    protected void SignIn(string code = "")
    {
        var isDone = false;
        APIServerManager.Instance!.LoginByFacebook(result => isDone = result == SignInResult.Done, code);
        Assert.True(house.Game.RunUntil(() => isDone && DataLoginUtils.SyncLoginType == 1, 10));
    }
}
