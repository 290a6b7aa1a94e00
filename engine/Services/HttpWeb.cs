using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;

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
            if (request.SaveTo is { } path && File.Exists(PartOf(path))) message.Headers.Range = new RangeHeaderValue(new FileInfo(PartOf(path)).Length, null);
            using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            var status = (int)answer.StatusCode;
            var isRest = message.Headers.Range != null;
            if (isRest && answer.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
            {
                File.Delete(PartOf(request.SaveTo!));
                return await Ask(request, call);
            }
            if (!answer.IsSuccessStatusCode) return WebReply.Failure($"HTTP {status} {answer.ReasonPhrase}", status);
            var length = answer.Content.Headers.ContentRange?.Length ?? answer.Content.Headers.ContentLength ?? 0;
            call.Length = length;
            if (request.Method == WebMethod.Head) return new WebReply { Status = status, Length = length };
            using var body = await answer.Content.ReadAsStreamAsync(limit.Token);
            if (request.SaveTo != null)
            {
                if (await Save(answer, body, request.SaveTo, call, limit.Token)) return new WebReply { Status = status, Length = call.Received };
                // The file has changed since its beginning arrived, so it is fetched anew.
                return isRest ? await Ask(request, call) : WebReply.Failure("the file has arrived damaged");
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

    // What arrives only in part never takes the name of the whole. The next try goes on with it, if the server has told a hash by which the whole can be checked;
    // false when that is another one.
    private static async Task<bool> Save(HttpResponseMessage answer, Stream body, string path, WebCall call, CancellationToken limit)
    {
        var (part, hash) = (PartOf(path), HashOf(answer));
        var isKept = false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = new FileStream(part, answer.StatusCode == HttpStatusCode.PartialContent ? FileMode.Append : FileMode.Create))
            {
                call.Received = file.Position;
                isKept = hash != null;
                await Copy(body, file, long.MaxValue, call, limit);
            }
            isKept = false;
            var arrived = hash == null ? null : await HashOf(part, limit);
            if (arrived != null && !arrived.AsSpan().SequenceEqual(hash)) return false;
            File.Move(part, path, true);
            return true;
        }
        catch (IOException exception) when (IsDiskFull(exception))
        {
            // Half a file would leave no room for the player's progress, nor for this line.
            File.Delete(part);
            Log.Warning($"{path} can't be saved: {exception.Message}");
            throw;
        }
        finally
        {
            if (!isKept) File.Delete(part);
        }
    }

    private static bool IsDiskFull(IOException exception)
    {
        const int onWindows = unchecked((int)0x80070070);
        const int elsewhere = 28;
        return exception.HResult is onWindows or elsewhere;
    }

    private static string PartOf(string path) => path + ".part";

    private static byte[]? HashOf(HttpResponseMessage answer)
    {
        const string kind = "sha-256=:";
        var told = answer.Headers.TryGetValues("Repr-Digest", out var values) ? values.First() : "";
        return told.StartsWith(kind, StringComparison.Ordinal) ? Convert.FromBase64String(told[kind.Length..].TrimEnd(':')) : null;
    }

    private static async Task<byte[]> HashOf(string path, CancellationToken limit)
    {
        using var file = File.OpenRead(path);
        return await SHA256.HashDataAsync(file, limit);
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
