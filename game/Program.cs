using Talmoria;

var options = new WindowOptions { Icon = "feature/title/app_icon" };
var others = options.Read(args);
var server = ValueOf("--server");
options.Started = () =>
{
    if (ValueOf("--analytics") is { } file) Services.Analytics = new FileAnalytics(Path.GetFullPath(file));
    Services.Ads = new HouseAds { HasInterstitials = others.Contains("--interstitials") };
    Services.SocialNetwork = new HomeNetwork();
    GameSetting.OpenLoginFb = 1;
    if (server != null) DataLoginUtils.MoveTo(server);
    Scenes.Load(0);
    if (options.PicturePath == null && GameSetting.NamedServer.Length == 0) HomeServer.StartAfterPicture(ValueOf("--people") != "off");
};
try
{
    return GameWindow.Run(options);
}
finally
{
    HomeServer.Stop();
}

string? ValueOf(string option) => Array.IndexOf(others, option) is >= 0 and var at ? others.ElementAtOrDefault(at + 1) : null;
