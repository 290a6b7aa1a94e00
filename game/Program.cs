using Talmoria;

const string Usage = """
    Talmoria [OPTIONS]

    --server ADDRESS    plays on the game server there; "" goes back to the own one
    --data DIR          keeps its progress in this folder
    --size 1280x720     the size of the window
    --people off        plays without simulated players
    --interstitials     shows cards between levels too
    --analytics FILE    writes what the game notes about its course into a file
    --picture FILE      draws one picture and ends; --at 1.5 names its moment in seconds
    """;

// Whoever starts it on Windows sees no console.
if (args is ["--help"] && !OperatingSystem.IsWindows())
{
    Console.WriteLine(Usage);
    return 0;
}
var options = new WindowOptions { Icon = "feature/title/app_icon" };
var others = options.Read(args);
string? server = null, notes = null;
var (hasPeople, hasInterstitials) = (true, false);
for (var i = 0; i < others.Length; i++)
{
    switch (others[i], others.ElementAtOrDefault(i + 1))
    {
        case ("--interstitials", _):
            hasInterstitials = true;
            continue;
        // A Mac may hand a downloaded program a number at its first start.
        case ({ } number, _) when number.StartsWith("-psn_", StringComparison.Ordinal): continue;
        case ("--server", { } address): server = address; break;
        case ("--analytics", { Length: > 0 } file): notes = Path.GetFullPath(file); break;
        case ("--people", "on" or "off"): hasPeople = others[i + 1] == "on"; break;
        default: return GameWindow.Refuse(options, Usage);
    }
    i++;
}
options.Started = () =>
{
    if (notes != null) Services.Analytics = new FileAnalytics(notes);
    Services.Ads = new HouseAds { HasInterstitials = hasInterstitials };
    Services.SocialNetwork = new HomeNetwork();
    GameSetting.OpenLoginFb = 1;
    if (server != null) DataLoginUtils.MoveTo(server);
    Scenes.Load(0);
    if (options.PicturePath == null && GameSetting.NamedServer.Length == 0) HomeServer.StartAfterPicture(hasPeople);
};
try
{
    return GameWindow.Run(options);
}
finally
{
    HomeServer.Stop();
}
