using System.Net;

namespace Talmoria.Engine;

/// <summary>The real network.</summary>
public sealed class HttpWeb(bool waits = false) : IWeb
{
    private const int MostInMemory = 64 << 20;

    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        UseCookies = false,
        AutomaticDecompression = DecompressionMethods.None,
        ConnectTimeout = TimeSpan.FromSeconds(15),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public WebCall Send(WebRequest request, Action<WebReply>? done = null)
    {
        var call = new WebCall();
        var game = GameLoop.Number;
        var work = Task.Run(async () =>
        {
            var reply = await Ask(request, call);
            GameLoop.Post(() =>
            {
                if (game == GameLoop.Number) call.Finish(reply, done);
            });
        });
        if (waits) work.Wait();
        return call;
    }

    private static async Task<WebReply> Ask(WebRequest request, WebCall call)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(call.Cancelled);
        limit.CancelAfter(request.Timeout);
        try
        {
            using var message = MessageOf(request);
            using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            var status = (int)answer.StatusCode;
            if (!answer.IsSuccessStatusCode) return WebReply.Failure($"HTTP {status} {answer.ReasonPhrase}", status);
            var length = answer.Content.Headers.ContentLength ?? 0;
            call.Length = length;
            if (request.Method == WebMethod.Head) return new WebReply { Status = status, Length = length };
            using var body = await answer.Content.ReadAsStreamAsync(limit.Token);
            if (request.SaveTo != null)
            {
                await Save(body, request.SaveTo, call, limit.Token);
                return new WebReply { Status = status, Length = call.Received };
            }
            using var memory = new MemoryStream();
            await Copy(body, memory, MostInMemory, call, limit.Token);
            return new WebReply { Status = status, Length = memory.Length, Content = memory.ToArray() };
        }
        catch (OperationCanceledException)
        {
            return WebReply.Failure("the answer took too long");
        }
        catch (Exception exception) when (exception is HttpRequestException or IOException or UnauthorizedAccessException or InvalidOperationException or NotSupportedException or FormatException)
        {
            return WebReply.Failure(exception.Message);
        }
    }

    private static HttpRequestMessage MessageOf(WebRequest request)
    {
        var method = request.Method switch
        {
            WebMethod.Head => HttpMethod.Head,
            WebMethod.Post => HttpMethod.Post,
            WebMethod.Delete => HttpMethod.Delete,
            _ => HttpMethod.Get,
        };
        var message = new HttpRequestMessage(method, request.Address);
        if (request.Method == WebMethod.Post) message.Content = new FormUrlEncodedContent(request.Fields);
        foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    // What arrives only in part never takes the name of the whole.
    private static async Task Save(Stream body, string path, WebCall call, CancellationToken limit)
    {
        var part = path + ".part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(part)) await Copy(body, file, long.MaxValue, call, limit);
            File.Move(part, path, true);
        }
        finally
        {
            File.Delete(part);
        }
    }

    private static async Task Copy(Stream from, Stream to, long most, WebCall call, CancellationToken limit)
    {
        var block = new byte[1 << 16];
        while (await from.ReadAsync(block, limit) is > 0 and var count)
        {
            call.Received += count;
            if (call.Received > most) throw new IOException("the answer is too long");
            await to.WriteAsync(block.AsMemory(0, count), limit);
        }
    }
}
