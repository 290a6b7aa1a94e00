using System.Text;

namespace Talmoria.Engine;

/// <summary>The error stream, whose lines also go into the file of the log.</summary>
internal sealed class KeptErrors(TextWriter shown, LogFile file) : TextWriter
{
    public override Encoding Encoding => shown.Encoding;

    public override void Write(char value) => shown.Write(value);

    public override void WriteLine(string? value)
    {
        file.Write(value ?? "");
        shown.WriteLine(value);
    }
}
