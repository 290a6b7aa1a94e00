namespace Talmoria;

/// <summary>Another game of the house in the list of them.</summary>
public sealed class AppItem : Component
{
    public const string Path = "Prefabs/AppItem";
    public const float Height = 93;

    private const float Width = 620;
    private const float LogoSize = 78;
    private const int LogoPixels = 192;

    private Image Logo = null!;
    private Label AppName = null!;
    private int IDApp;
    private string LinkApp = "";

    /// <summary>Shows a game; the first one has the number 1.</summary>
    public void ShowApp(int ID, string Name, string linkApp)
    {
        (IDApp, AppName.Text, LinkApp) = (ID, Name, linkApp);
        LoadIcon(ID);
    }

    public void OnClick()
    {
        AudioManage.instance.PlayButtonClick();
        Services.Device.OpenLink(LinkApp);
    }

    // A game without a picture of its own has that of a dish.
    private void LoadIcon(int ID)
    {
        Logo.PictureName = "dish/donuts";
        var file = $"AvartaMoregame/{ID}.png";
        if (DataFolder.Read(file) is not { } content) return;
        Pictures.Decode(file, content, LogoPixels, picture =>
        {
            if (picture != null && Alive(this) && IDApp == ID) Logo.Picture = picture;
        });
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("AppItem") { Size = new Vector2(Width, Height) };
        root.Fill("ui/panel/row", 0, 0, Width, Height - 6);
        return root.Add<AppItem>(item =>
        {
            item.Logo = root.Icon("dish/donuts", 64 - Width / 2, 2, LogoSize, LogoSize);
            item.AppName = root.Said("", -26, 3, 300, 70, 28, align: HorizontalAlign.Left);
            root.WideButton("Play", 206, 2, 160, height: 60, click: item.OnClick);
        }).GameObject;
    }
}
