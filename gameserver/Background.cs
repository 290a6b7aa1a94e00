namespace Talmoria.GameServer;

/// <summary>Work that nobody waits for. Its errors end here: each is told once, and the next try may go better.</summary>
internal sealed class Background(string name)
{
    private string told = "";

    public void Do(Action work)
    {
        try
        {
            work();
            told = "";
        }
        catch (Exception exception)
        {
            if (told != exception.Message) Report.Write($"{name}: {exception.Message}");
            told = exception.Message;
        }
    }
}
