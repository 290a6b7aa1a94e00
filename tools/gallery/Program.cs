using System.Reflection;
using Talmoria.Gallery;

const string Usage = """
    gallery                      everything in a window: Up and Down choose, Space shows again, Tab hides the list
    gallery NAME[:STATE]         the same, beginning with one thing
    gallery NAME[:STATE] out.png draws one thing into a file
    gallery --list [WORDS]       writes the names
      --size 1280x960            the shape of the window or picture
      --at 1.5                   the moment of the picture, in seconds
    """;

var options = new WindowOptions { Title = "Talmoria gallery", Width = 1610 };
var others = options.Read(args);
if (others.Length > 1) options.PicturePath ??= others[1];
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
if (others.Length > 0)
{
    var parts = others[0].Split(':', 2);
    state = parts.ElementAtOrDefault(1);
    exhibit = catalogue.Find(parts[0]);
    if (exhibit == null || state != null && !exhibit.States.Contains(state))
    {
        Console.Error.WriteLine($"There is no \"{others[0]}\".");
        foreach (var near in exhibit?.States ?? catalogue.Near(parts[0])) Console.Error.WriteLine($"  {near}");
        return 1;
    }
}

options.Started = () =>
{
    catalogue.LoadContent();
    if (exhibit != null && options.PicturePath != null) Show.Begin(exhibit, state);
    else GalleryPanel.Open(catalogue, exhibit, state);
};

options.ForgetsData = true;
return GameWindow.Run(options);
