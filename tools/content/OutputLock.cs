namespace Talmoria.ContentTool;

/// <summary>Lets only one build at a time work on an output folder.</summary>
internal sealed class OutputLock : IDisposable
{
    private readonly FileStream file;

    public OutputLock(string outputFolder)
    {
        Directory.CreateDirectory(outputFolder);
        for (; ; Thread.Sleep(100))
        {
            try
            {
                file = new FileStream(outputFolder + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
                return;
            }
            catch (IOException)
            {
                // Another build has it.
            }
        }
    }

    public void Dispose() => file.Dispose();
}
