namespace Talmoria.Engine.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("talmoria-").FullName;

    private string Log => Path.Combine(folder, "log.txt");

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void The_file_holds_the_lines_of_this_start_and_another_one_those_of_the_last()
    {
        foreach (var line in (string[])["first", "second", "third"]) Write(line);
        Assert.Equal(["third"], File.ReadAllLines(Log).Skip(1));
        Assert.Equal(["second"], File.ReadAllLines(Path.Combine(folder, "log.last.txt")).Skip(1));
    }

    [Fact]
    public void What_repeats_without_end_leaves_the_first_megabyte()
    {
        Write([.. Enumerable.Range(0, 30).Select(static number => $"{number}".PadRight(LogFile.LargestSize / 20))]);
        Assert.InRange(new FileInfo(Log).Length, LogFile.LargestSize / 10 * 9, LogFile.LargestSize);
        Assert.StartsWith("0 ", File.ReadAllLines(Log)[1]);
    }

    [Fact]
    public void What_the_file_cannot_take_is_still_shown()
    {
        File.WriteAllText(Log, "in the way");
        using var shown = new StringWriter();
        using var file = new LogFile(Log);
        using var errors = new KeptErrors(shown, file);
        errors.WriteLine("told");
        Assert.Equal("told", shown.ToString().TrimEnd());
    }

    private void Write(params string[] lines)
    {
        using var file = new LogFile(folder);
        using var errors = new KeptErrors(TextWriter.Null, file);
        foreach (var line in lines) errors.WriteLine(line);
    }
}
