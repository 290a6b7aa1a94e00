namespace Talmoria;

/// <summary>Draws the badge of a team.</summary>
public sealed class ItemBadgeController : Component
{
    private const string Folder = "badge/Ui_badge_";

    // One icon isn't drawn around its middle.
    private const float MovedIcon = -5;

    private Image shine = null!;
    private Image iconShine = null!;

    public Image imgBadgeBorder { get; private set; } = null!;

    public Image imgBadgeCore { get; private set; } = null!;

    public Image imgBadgeIcon { get; private set; } = null!;

    /// <summary>What is drawn now.</summary>
    public TYPE_BADGE_BG typeBg { get; private set; }

    public TYPE_BADGE_ICON typeIcon { get; private set; }

    public TYPE_BADGE_COLOR typeBorderColor { get; private set; }

    public TYPE_BADGE_COLOR typeCoreColor { get; private set; }

    public TYPE_BADGE_COLOR typeIconColor { get; set; }

    /// <summary>The number by which the team keeps the badge.</summary>
    public int Code => CodeOf((int)typeBg, (int)typeIcon, (int)typeBorderColor, (int)typeCoreColor, (int)typeIconColor);

    private bool HasColoredIcon => typeIcon > TYPE_BADGE_ICON.Badge_icon_5;

    /// <summary>The number of a badge that is composed of these parts.</summary>
    public static int CodeOf(int shape, int icon, int border, int core, int iconColor) => (((shape * 100 + icon) * 100 + border) * 100 + core) * 100 + iconColor;

    public static ItemBadgeController Create(GameObject parent, float x, float y, float size)
    {
        Pictures.Load("social");
        var root = parent.Area("Badge", x, y, size, size);
        return root.Add<ItemBadgeController>(badge =>
        {
            badge.imgBadgeBorder = root.Picture(Folder + "border_1", 0, 0, size);
            badge.imgBadgeCore = root.Picture(Folder + "core_1", 0, 0, size);
            badge.shine = root.Picture(Folder + "shine_1", 0, 0, size);
            badge.imgBadgeIcon = root.Picture(Folder + "icon_1", 0, 0, size);
            badge.iconShine = root.Picture(Folder + "icon_shine_6", 0, 0, size);
            badge.SetUiBadge(TYPE_BADGE_BG.Badge_bg_1, TYPE_BADGE_ICON.Badge_icon_1, TYPE_BADGE_COLOR.Badge_color_1, TYPE_BADGE_COLOR.Badge_color_2, TYPE_BADGE_COLOR.None);
        });
    }

    /// <summary>Draws a badge; a part that is none stays as it was.</summary>
    public void SetUiBadge(TYPE_BADGE_BG bg, TYPE_BADGE_ICON icon, TYPE_BADGE_COLOR border, TYPE_BADGE_COLOR core, TYPE_BADGE_COLOR iconColor)
    {
        if (bg != TYPE_BADGE_BG.None && Enum.IsDefined(bg))
        {
            typeBg = bg;
            (imgBadgeBorder.PictureName, imgBadgeCore.PictureName, shine.PictureName) = ($"{Folder}border_{(int)bg}", $"{Folder}core_{(int)bg}", $"{Folder}shine_{(int)bg}");
        }
        if (icon != TYPE_BADGE_ICON.None && Enum.IsDefined(icon)) ShowIcon(icon);
        if (IsColor(border)) imgBadgeBorder.Color = ColorOf(typeBorderColor = border);
        if (IsColor(core)) imgBadgeCore.Color = ColorOf(typeCoreColor = core);
        if (IsColor(iconColor) && HasColoredIcon) typeIconColor = iconColor;
        RefreshColor();
    }

    /// <summary>Gives the icon its colour, if it takes one.</summary>
    public void RefreshColor() => imgBadgeIcon.Color = HasColoredIcon && IsColor(typeIconColor) ? ColorOf(typeIconColor) : Color.White;

    /// <summary>The picture of an icon, and how far it is moved sideways.</summary>
    public static (string Picture, float X) LookOf(TYPE_BADGE_ICON icon) => ($"{Folder}icon_{(int)icon}", icon == TYPE_BADGE_ICON.Badge_icon_2 ? MovedIcon : 0);

    public static Color ColorOf(TYPE_BADGE_COLOR color) => GameSetting.badgeColor[(int)color - 1];

    private static bool IsColor(TYPE_BADGE_COLOR color) => color != TYPE_BADGE_COLOR.None && Enum.IsDefined(color);

    private void ShowIcon(TYPE_BADGE_ICON icon)
    {
        typeIcon = icon;
        var (picture, x) = LookOf(icon);
        imgBadgeIcon.PictureName = picture;
        imgBadgeIcon.GameObject.AnchoredPosition = new Vector2(x * GameObject.Size.X / 100, 0);
        iconShine.GameObject.SetActive(HasColoredIcon);
        if (HasColoredIcon) iconShine.PictureName = $"{Folder}icon_shine_{(int)icon}";
    }
}
