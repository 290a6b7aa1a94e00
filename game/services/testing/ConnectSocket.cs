#if DEBUG
namespace Talmoria;

/// <summary>Lets developers try a socket of their own, whose address is the setting "TEST_SOCKET"; without it nothing is opened.</summary>
public sealed class ConnectSocket : Component
{
    private EventSocket? socket;

    public void SendChatMessage() => socket?.Emit("chat message", "hello!!!");

    public void SendTimerMessage() => socket?.Emit("timer", "12321312");

    protected override void OnStart()
    {
        if (Uri.TryCreate(StoredSettings.GetText("TEST_SOCKET"), UriKind.Absolute, out var address)) socket = new EventSocket(address, static () => { }, static (_, _) => { });
    }

    protected override void OnDestroy() => socket?.Dispose();
}
#endif
