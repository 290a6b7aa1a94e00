using System.Net.Sockets;
using System.Runtime.InteropServices;
using Talmoria.GameServer;

const string Usage = "Talmoria.GameServer [--urls http://0.0.0.0:8070] [--data DIR] [--country GB] [--people off]";

if (args is ["--help"])
{
    Console.WriteLine(Usage);
    return 0;
}
var options = new ServerOptions();
for (var i = 0; i < args.Length; i += 2)
{
    switch (args[i], args.ElementAtOrDefault(i + 1))
    {
        case ("--urls", { Length: > 0 } address): options.Address = address; break;
        case ("--data", { Length: > 0 } folder): options.DataFolder = folder; break;
        case ("--country", { Length: > 0 } country): options.Country = country; break;
        case ("--people", "on" or "off"): options.HasPeople = args[i + 1] == "on"; break;
        default:
            Console.Error.WriteLine(Usage);
            return 2;
    }
}
if (!Directory.Exists(Path.Combine(options.ContentFolder, "tables")))
{
    Console.Error.WriteLine($"there are no tables in {options.ContentFolder}");
    return 1;
}
try
{
    var isNew = !Directory.Exists(options.DataFolder);
    Directory.CreateDirectory(options.DataFolder);
    File.Create(Path.Combine(options.DataFolder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
    var store = Path.Combine(options.DataFolder, Store.FileName);
    if (File.Exists(store)) File.Open(store, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
    // A server that then finds no address leaves nothing behind.
    if (isNew) Directory.Delete(options.DataFolder);
}
catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"the server can't write into {options.DataFolder}: {exception.Message}");
    return 1;
}
Server server;
try
{
    server = Server.Start(options);
}
catch (Exception exception) when (exception is IOException or SocketException or FormatException or ArgumentException or InvalidOperationException)
{
    Console.Error.WriteLine($"the server can't listen on {options.Address}: {exception.Message}");
    return 1;
}
Report.Write(Console.Out, $"listening on {server.Address}");
using var ended = new ManualResetEventSlim();
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
ended.Wait();
server.Dispose();
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    ended.Set();
}
