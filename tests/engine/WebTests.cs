using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Talmoria.Engine.Tests;

public sealed class WebTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly TcpListener server = new(IPAddress.Loopback, 0);
    private readonly List<string> requests = [];
    private readonly string address;

    public WebTests()
    {
        server.Start();
        address = $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/";
        Services.Web = new HttpWeb();
        _ = Task.Run(Serve);
    }

    public void Dispose()
    {
        server.Stop();
        game.Dispose();
    }

    [Theory]
    [InlineData("fine", 200, 5, "bread")]
    [InlineData("missing", 404, -1, "")]
    [InlineData("cut", 0, -1, "")]
    [InlineData("slow", 0, -1, "")]
    public void An_answer_tells_success_from_every_kind_of_failure(string path, int status, int length, string text)
    {
        var reply = Ask(new WebRequest(address + path) { Timeout = TimeSpan.FromSeconds(path == "slow" ? 0.3 : 10) });
        Assert.Equal((status, length, text, text.Length > 0), (reply.Status, reply.Length, reply.Text, reply.IsSuccess));
    }

    [Theory]
    [InlineData("http://127.0.0.1:1/")]
    [InlineData("no address")]
    [InlineData("file:///etc/hostname")]
    public void An_address_without_a_server_is_a_failure(string wrong) => Assert.Equal((0, false), (Ask(new WebRequest(wrong)).Status, Ask(new WebRequest(wrong)).IsSuccess));

    [Fact]
    public void A_download_takes_its_name_only_when_it_is_complete()
    {
        var path = DataFolder.File("maps/map2.zip");
        Assert.False(Ask(new WebRequest(address + "cut") { SaveTo = path }).IsSuccess);
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(path)!));
        Assert.True(Ask(new WebRequest(address + "fine") { SaveTo = path }).IsSuccess);
        Assert.Equal("bread", File.ReadAllText(path));
        Assert.Equal(5, Ask(new WebRequest(address + "fine") { Method = WebMethod.Head }).Length);
    }

    [Fact]
    public void A_download_with_a_hash_goes_on_where_it_broke_off_and_is_checked_as_a_whole()
    {
        var path = DataFolder.File("bread.zip");
        Assert.False(Ask(new WebRequest(address + "bread") { SaveTo = path }).IsSuccess);
        Assert.True(Ask(new WebRequest(address + "bread") { SaveTo = path }).IsSuccess);
        Assert.Contains("Range: bytes=3-", requests[1]);
        Assert.Equal("bread", File.ReadAllText(path));

        // Where something else had begun, it is fetched from its beginning, of which this server sends three letters.
        foreach (var other in (string[])["cak", "pudding"])
        {
            File.WriteAllText(path + ".part", other);
            Ask(new WebRequest(address + "bread") { SaveTo = path });
            Assert.Equal("bre", File.ReadAllText(path + ".part"));
        }
    }

    [Fact]
    public void A_download_for_which_the_disk_has_no_room_leaves_nothing_there()
    {
        if (!OperatingSystem.IsLinux()) return;
        var path = DataFolder.File("bread.zip");
        File.CreateSymbolicLink(path + ".part", "/dev/full");
        Assert.False(Ask(new WebRequest(address + "bread") { SaveTo = path }).IsSuccess);
        Assert.Empty(Directory.GetFiles(DataFolder.Path, "bread*"));
        Assert.Contains(game.LogLines, line => line.Contains(path, StringComparison.Ordinal));
    }

    [Fact]
    public void A_form_keeps_the_order_of_its_fields()
    {
        Ask(new WebRequest(address + "fine")
        {
            Method = WebMethod.Post,
            Fields = [new("z", "1 &"), new("a", "ê")],
            Headers = [new("Game-Version", "3")],
        });
        Assert.StartsWith("POST /fine ", requests[0]);
        Assert.Contains("Game-Version: 3\r\n", requests[0]);
        Assert.EndsWith("\r\n\r\nz=1+%26&a=%C3%AA", requests[0]);
    }

    [Fact]
    public void Nothing_is_heard_of_a_cancelled_request()
    {
        var call = Services.Web.Send(new WebRequest(address + "fine"), static _ => Assert.Fail("an answer came"));
        call.Cancel();
        Thread.Sleep(50);
        game.Step();
        Assert.False(call.IsDone);
    }

    private static string HashOfBread => $"Repr-Digest: sha-256=:{Convert.ToBase64String(SHA256.HashData("bread"u8))}:\r\n";

    private WebReply Ask(WebRequest request)
    {
        var call = Services.Web.Send(request);
        Assert.True(game.WaitFor(() => call.IsDone, 10));
        return call.Reply!;
    }

    private async Task Serve()
    {
        while (true)
        {
            using var client = await server.AcceptTcpClientAsync();
            var stream = client.GetStream();
            var bytes = new byte[4096];
            var request = "";
            do
            {
                request += Encoding.UTF8.GetString(bytes, 0, await stream.ReadAsync(bytes));
            }
            while (!request.Contains("\r\n\r\n") || (request.StartsWith("POST") && request.EndsWith("\r\n\r\n")));
            requests.Add(request);
            var path = request.Split(' ')[1];
            if (path == "/slow") await Task.Delay(1000);
            var answer = path switch
            {
                "/missing" => "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n",
                "/bread" when request.Contains("Range: bytes=3-") => $"HTTP/1.1 206 Partial Content\r\n{HashOfBread}Content-Range: bytes 3-4/5\r\nContent-Length: 2\r\nConnection: close\r\n\r\nad",
                "/bread" when request.Contains("Range: bytes=7-") => "HTTP/1.1 416 Range Not Satisfiable\r\nContent-Length: 0\r\nConnection: close\r\n\r\n",
                "/bread" => $"HTTP/1.1 200 OK\r\n{HashOfBread}Content-Length: 5\r\nConnection: close\r\n\r\nbre",
                "/cut" => "HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\nbre",
                _ => "HTTP/1.1 200 OK\r\nContent-Length: 5\r\nConnection: close\r\n\r\n" + (request.StartsWith("HEAD") ? "" : "bread"),
            };
            await stream.WriteAsync(Encoding.UTF8.GetBytes(answer));
        }
    }
}
