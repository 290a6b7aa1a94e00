using Talmoria;

var options = new WindowOptions { Icon = "feature/title/app_icon" };
var server = options.Read(args) is ["--server", var address] ? address : null;
options.Started = () =>
{
    Services.SocialNetwork = new HomeNetwork();
    GameSetting.OpenLoginFb = 1;
    if (server != null) StoredSettings.SetText("SERVER_API_BASE_URL", server);
    Scenes.Load(0);
    if (options.PicturePath == null) HomeServer.Start();
};
try
{
    return GameWindow.Run(options);
}
finally
{
    HomeServer.Stop();
}
