using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A server whose player has an account.</summary>
public abstract class AccountFixture : IDisposable
{
    protected readonly ServerFixture house = new();

    protected static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    protected static int Level
    {
        get => DataManager.GetInstance().GetDataWorld(1).UnlockState;
        set => DataManager.GetInstance().GetDataWorld(1).UnlockState = value;
    }

    public void Dispose()
    {
        house.Dispose();
        GC.SuppressFinalize(this);
    }

    protected int GemsOnServer() => house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'");
}
