using System.Text;

namespace Talmoria.Engine;

/// <summary>What came back for a request.</summary>
public sealed record WebReply
{
    /// <summary>The server's status; 0 when no server answered.</summary>
    public int Status { get; init; }

    /// <summary>What went wrong; null when all is well.</summary>
    public string? Error { get; init; }

    /// <summary>Length in bytes, 0 when the server doesn't tell it, -1 when the request failed.</summary>
    public long Length { get; init; }

    /// <summary>The answer itself, unless it was saved into a file.</summary>
    public byte[] Content { get; init; } = [];

    public bool IsSuccess => Error == null;

    /// <summary>The answer as text.</summary>
    public string Text => Encoding.UTF8.GetString(Content);

    public static WebReply Of(string text) => Of(Encoding.UTF8.GetBytes(text));

    public static WebReply Of(byte[] content) => new() { Status = 200, Content = content, Length = content.Length };

    public static WebReply Failure(string error, int status = 0) => new() { Status = status, Error = error, Length = -1 };
}
