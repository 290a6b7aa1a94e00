namespace Talmoria;

/// <summary>A popup while it is being built: the backdrop, the panel, and what most windows have.</summary>
public sealed class PopupWindow
{
    private const float RibbonHeight = 100;
    private const float RibbonOverhang = 40;
    private const float RibbonMargins = 1.25f;
    private const float CloseInset = 7;
    private const float PanelMargins = 1.1f;
    private const float TabDepth = 23;
    private const float BannerRise = 21;
    private const float BannerOverhang = 20;

    private Vector2 closePlace;

    internal PopupWindow(GameObject root, Image backdrop, GameObject panel, string picture)
    {
        Root = root;
        Backdrop = backdrop;
        Panel = panel;
        Back = panel.Fill(picture, 0, 0, panel.Size.X, panel.Size.Y, PanelMargins);
        Back.TakesTaps = true;
        Entrance = panel.Add<EFPopupBtn>();
        closePlace = panel.Size / 2 - new Vector2(CloseInset, 15);
    }

    /// <summary>Fills the screen.</summary>
    public GameObject Root { get; }

    /// <summary>Darkens the screen and keeps taps from what lies below.</summary>
    public Image Backdrop { get; }

    /// <summary>How the screen darkens when the window appears.</summary>
    public Dimmer Dimmer => Backdrop.Get<Dimmer>()!;

    /// <summary>The panel; everything on it is placed from its middle.</summary>
    public GameObject Panel { get; }

    /// <summary>The panel's own picture.</summary>
    public Image Back { get; }

    /// <summary>How the panel and its elements arrive.</summary>
    public EFPopupBtn Entrance { get; }

    /// <summary>Shows what the player owns above the popup as long as it is open.</summary>
    public void Counters(bool coins, bool gems, bool hearts = false) => Root.Add<StripTicket>(ticket => (ticket.Coins, ticket.Gems, ticket.Hearts) = (coins, gems, hearts));

    /// <summary>A ribbon with the title over the upper edge.</summary>
    public Label Title(string term, Tone tone = Tone.Pink, float width = 0)
    {
        var ribbonWidth = width > 0 ? width : Panel.Size.X + 2 * RibbonOverhang;
        var ribbon = Panel.Fill("ui/panel/ribbon_" + Theme.NameOf(tone), 0, Panel.Size.Y / 2 - 11, ribbonWidth, RibbonHeight, RibbonMargins);
        ribbon.GameObject.Name = "Title";
        return ribbon.GameObject.Term(term, 0, 9, ribbonWidth - 200, 60, Theme.TitleSize, Theme.TextOn(tone));
    }

    /// <summary>A framed banner with the title over the upper edge, for the great moments: "stage/win_banner", "stage/chance_banner", "stage/lose_banner".</summary>
    public Label Banner(string picture, string term, Tone tone = Tone.Pink)
    {
        var banner = Panel.Picture(picture, 0, Panel.Size.Y / 2 + BannerRise, Panel.Size.X + 2 * BannerOverhang);
        banner.GameObject.Name = "Title";
        closePlace = Panel.Size / 2 + new Vector2(-13, BannerRise);
        return banner.GameObject.Term(term, 0, -2, Panel.Size.X - 200, 66, 44, Theme.TextOn(tone));
    }

    /// <summary>A picture of "feature/title" that looks over the ribbon, whose foot stands this far above the panel.</summary>
    public Image Head(string picture, float width, float foot = 14, float x = 0)
    {
        Pictures.Load("feature");
        return LookOver(picture, width, foot, x);
    }

    /// <summary>A picture of "feature/popup" that looks over the ribbon of a window with few words; both together stand in the middle of the screen.</summary>
    public Image Face(string picture, float width = 400)
    {
        var face = LookOver($"feature/popup/{picture}", width, 14, 0);
        Panel.AnchoredPosition = new Vector2(0, -face.GameObject.Size.Y / 2);
        return face;
    }

    /// <summary>Tabs that stand behind the upper edge of the panel; the first one begins at this distance from the panel's middle.</summary>
    public TabBar Tabs(float left)
    {
        var bar = Panel.Area("Tabs", left, Panel.Size.Y / 2 - TabDepth, 0, 0).Add<TabBar>();
        bar.GameObject.Index = 0;
        return bar;
    }

    /// <summary>The button in the upper right corner that closes the window, which Escape presses too. A tap on it sounds by itself.</summary>
    public Button Close(Action close, Action? sound = null) => Panel.CloseButton(closePlace.X, closePlace.Y, close, sound);

    /// <summary>Lets elements pop up as soon as the panel has arrived.</summary>
    public void PopIn(params ReadOnlySpan<Component> elements) => Arrive(MoveType.Scale, 0, elements);

    /// <summary>Lets elements fade in with a small pulse, each a little later than the one before it.</summary>
    public void FadeIn(params ReadOnlySpan<Component> elements)
    {
        foreach (var element in elements) element.GameObject.GetOrAdd<CanvasGroup>();
        Arrive(MoveType.Show, 0.12f, elements);
    }

    /// <summary>Lets elements bounce in from a side.</summary>
    public void BounceIn(MoveType from, params ReadOnlySpan<Component> elements) => Arrive(from, 0, elements);

    private Image LookOver(string picture, float width, float foot, float x)
    {
        var head = Panel.Picture(picture, x, 0, width);
        head.GameObject.AnchoredPosition = new Vector2(x, Panel.Size.Y / 2 + foot + head.GameObject.Size.Y / 2);
        head.GameObject.Index = Back.GameObject.Index + 1;
        return head;
    }

    private void Arrive(MoveType move, float stagger, ReadOnlySpan<Component> elements)
    {
        for (var i = 0; i < elements.Length; i++)
        {
            Entrance.Btn.Add(new ButtonEF { Btn = elements[i].GameObject, MoveType = move, duration = stagger * (i + 1), durationShowFull = stagger });
        }
    }
}
