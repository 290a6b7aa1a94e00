using System.Runtime.InteropServices;
using Talmoria.GameServer;

var options = new ServerOptions();
for (var i = 0; i + 1 < args.Length; i += 2)
{
    switch (args[i])
    {
        case "--urls": options.Address = args[i + 1]; break;
        case "--data": options.DataFolder = args[i + 1]; break;
        case "--country": options.Country = args[i + 1]; break;
        case "--people": options.HasPeople = args[i + 1] != "off"; break;
        default:
            Console.Error.WriteLine("gameserver [--urls http://0.0.0.0:8070] [--data DIR] [--country GB] [--people off]");
            return 2;
    }
}
using var server = Server.Start(options);
Report.Write(Console.Out, $"listening on {server.Address}");
using var ended = new ManualResetEventSlim();
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
ended.Wait();
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    ended.Set();
}
