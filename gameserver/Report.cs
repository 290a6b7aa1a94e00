namespace Talmoria.GameServer;

/// <summary>What the server has to say to whoever runs it.</summary>
internal static class Report
{
    public static void Write(string line) => Write(Console.Error, line);

    public static void Write(TextWriter to, string line)
    {
        try
        {
            to.WriteLine(line);
        }
        catch (IOException)
        {
            // It may go into a file on a full disk.
        }
    }
}
