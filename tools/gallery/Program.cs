using System.Reflection;
using Talmoria;
using Talmoria.Gallery;

const string Usage = """
    gallery                      everything in a window: Up and Down choose, Space shows again, Tab hides the list, F2 changes the language;
                                 the wheel and the middle button bring pictures, figures and effects nearer and move them, a drag turns them round
    gallery NAME[:STATE]         the same, beginning with one thing
    gallery NAME[:STATE] out.png draws one thing into a file
    gallery --list [WORDS]       writes the names
      --size 1280x960            the shape of the window or picture
      --at 1.5                   the moment of the picture, in seconds
      --film 0.1                 more pictures on the way there, one every so many seconds
      --language German          the language of the texts
      --online                   with a game server and its people, for screens that show other players
    """;

var options = new WindowOptions { Title = "Talmoria gallery", Width = 1610 };
var others = options.Read(args).ToList();
var language = Localization.Fallback;
if (others.IndexOf("--language") is >= 0 and var at && at + 1 < others.Count)
{
    language = others[at + 1];
    others.RemoveRange(at, 2);
}
var isOnline = others.Remove("--online");
if (others is [not "--list", var file, ..])
{
    if (!file.EndsWith(".png", StringComparison.OrdinalIgnoreCase))
    {
        Console.Error.WriteLine($"\"{file}\" isn't the name of a .png file; a state is written NAME:STATE.");
        return 1;
    }
    options.PicturePath ??= file;
}
if (options.PicturePath != null && !args.Contains("--size")) options.Width = 1280;

Assembly.Load("Talmoria");
GameLoop.Start(new DeviceTime());
var catalogue = new Catalogue();

if (others.Contains("--help"))
{
    Console.WriteLine(Usage);
    return 0;
}
if (others.FirstOrDefault() == "--list")
{
    foreach (var known in catalogue.All.Where(known => others.Skip(1).All($"{known.Kind} {known.Name}".Contains))) Console.WriteLine($"{known.Kind,-12}{known.Name}");
    return 0;
}

Exhibit? exhibit = null;
string? state = null;
if (others.Count > 0)
{
    var parts = others[0].Split(':', 2);
    state = parts.ElementAtOrDefault(1);
    exhibit = catalogue.Find(parts[0]);
    if (exhibit == null || state != null && !exhibit.Has(state))
    {
        Console.Error.WriteLine($"There is no \"{others[0]}\".");
        foreach (var near in exhibit?.States ?? catalogue.Near(parts[0])) Console.Error.WriteLine($"  {near}");
        return 1;
    }
}

options.Started = () =>
{
    Services.Reachability = new FixedReachability();
    AnyContent.Use();
    LanguageChoice.Choose(language);
    if (isOnline) GoOnline(waits: options.PicturePath != null);
    if (exhibit != null && options.PicturePath != null) Show.Begin(exhibit, state);
    else GalleryPanel.Open(catalogue, exhibit, state);
};

options.ForgetsData = true;
try
{
    return GameWindow.Run(options);
}
finally
{
    HomeServer.Stop();
    if (Directory.Exists(HomeServer.Folder) && isOnline) Directory.Delete(HomeServer.Folder, true);
}

static void GoOnline(bool waits)
{
    HomeServer.Start().Wait();
    Services.Web = new HttpWeb(waits);
    Services.SocialNetwork = new HomeNetwork();
    APIServerManager.Ensure();
    APIServerManager.Instance!.DoLogin();
}
