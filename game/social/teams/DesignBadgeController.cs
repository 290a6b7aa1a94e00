namespace Talmoria;

/// <summary>Lets the founder of a team compose its badge.</summary>
public sealed class DesignBadgeController : Component
{
    private const int Shapes = 12;
    private const int Icons = 10;
    private const int Colors = 20;
    private const float Cell = 92;
    private const float ColorCell = 52;

    private readonly List<BadgeCell> lstItemBadgeBg = [];
    private readonly List<BadgeCell> lstItemBadgeIcon = [];
    private readonly List<BadgeCell> lstItemBadgeColor = [];
    private TeamForm form = null!;
    private ItemBadgeController itemBadge = null!;
    private TabBar tabs = null!;
    private GameObject objSelectColor = null!;
    private Button btnBorder = null!;
    private Button btnCore = null!;
    private TYPE_COLOR typeColor = TYPE_COLOR.Border_color;

    private bool IsIconInFront => tabs.Selected == 1;

    public static GameObject Create(GameObject hub, TeamForm form) => SocialPanel.Create(hub, 1100, 540, window => window.Panel.Add<DesignBadgeController>(design =>
    {
        design.form = form;
        design.Build(window);
    }));

    /// <summary>Chooses everything by chance.</summary>
    public void Dice()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Show((TYPE_BADGE_BG)Chance.Range(1, Shapes + 1), (TYPE_BADGE_ICON)Chance.Range(1, Icons + 1), AnyColor(), AnyColor(), AnyColor());
    }

    /// <summary>Takes the badge over into the form.</summary>
    public void Ok()
    {
        form.idAvata = itemBadge.Code;
        SocialPanel.Leave();
    }

    private static TYPE_BADGE_COLOR AnyColor() => (TYPE_BADGE_COLOR)Chance.Range(1, Colors + 1);

    private void Build(PopupWindow window)
    {
        var panel = window.Panel;
        window.Title("TeamBadge/Title", Tone.Blue, 560).GameObject.Parent!.AnchoredPosition -= new Vector2(250, 0);
        panel.Picture("ui/panel/light_burst", -360, 40, 340).Alpha = 0.5f;
        itemBadge = ItemBadgeController.Create(panel, -360, 40, 270);
        var shown = form.imgAvatar;
        panel.RoundButton("ui/button/replay", -480, -184, 84, Dice);
        panel.WideButton("OK", -300, -186, 220, click: Ok);

        tabs = window.Tabs(60);
        var shapes = BuildCells(
            panel, lstItemBadgeBg, Shapes, 6, Cell, 112, (cell, number) => cell.Icon($"badge/Ui_badge_bg_{number}", 0, 0, Cell - 22, Cell - 22),
            number => Show(bg: (TYPE_BADGE_BG)number));
        var icons = BuildCells(panel, lstItemBadgeIcon, Icons, 5, Cell, 112, (cell, number) =>
        {
            var (picture, x) = ItemBadgeController.LookOf((TYPE_BADGE_ICON)number);
            cell.Icon(picture, x, 0, Cell + 14, Cell + 14);
        }, number => Show(icon: (TYPE_BADGE_ICON)number));
        objSelectColor = BuildCells(
            panel, lstItemBadgeColor, Colors, 10, ColorCell, -154,
            (cell, number) => cell.Fill("ui/panel/cell", 0, 0, ColorCell - 10, ColorCell - 10, 0.5f).Color = ItemBadgeController.ColorOf((TYPE_BADGE_COLOR)number),
            number => ShowColor((TYPE_BADGE_COLOR)number));
        btnBorder = panel.WideButton("TeamBadge/Border", 60, -44, 200, Tone.Green, 56, () => Choose(TYPE_COLOR.Border_color));
        btnCore = panel.WideButton("TeamBadge/Core", 280, -44, 200, Tone.Green, 56, () => Choose(TYPE_COLOR.Core_color));
        tabs.Add("TeamBadge/External", 190, shapes);
        tabs.Add("TeamBadge/Internal", 190, icons);
        tabs.Chosen = _ => Choose(IsIconInFront ? TYPE_COLOR.Icon_color : TYPE_COLOR.Border_color);
        Show(shown.typeBg, shown.typeIcon, shown.typeBorderColor, shown.typeCoreColor, shown.typeIconColor);
        Aim(TYPE_COLOR.Border_color);
    }

    private static GameObject BuildCells(GameObject panel, List<BadgeCell> cells, int count, int columns, float size, float y, Action<GameObject, int> draw, Action<int> choose)
    {
        var list = panel.Area("Cells", 172, y, 1, 1);
        for (var i = 0; i < count; i++)
        {
            var number = i + 1;
            var cell = list.Fill("ui/boost/slot", (i % columns - (columns - 1) / 2f) * (size + 6), ((count - 1) / columns / 2f - i / columns) * (size + 6), size, size, size / 100);
            cell.MakeButton(() =>
            {
                AudioManage.instance.PlayButtonNormalClick();
                choose(number);
            });
            draw(cell.GameObject, number);
            cells.Add(new BadgeCell(cell, cell.GameObject.Picture("ui/boost/chosen", size * 0.34f, -size * 0.32f, size * 0.36f)));
        }
        return list;
    }

    private void Choose(TYPE_COLOR target)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Aim(target);
    }

    // The colours go to one part of the badge at a time.
    private void Aim(TYPE_COLOR target)
    {
        typeColor = target;
        btnBorder.GameObject.SetActive(!IsIconInFront);
        btnCore.GameObject.SetActive(!IsIconInFront);
        (target == TYPE_COLOR.Core_color ? btnCore : btnBorder).Choose(btnBorder, btnCore);
        Mark();
    }

    private void ShowColor(TYPE_BADGE_COLOR color)
    {
        switch (typeColor)
        {
            case TYPE_COLOR.Border_color: Show(border: color); break;
            case TYPE_COLOR.Core_color: Show(core: color); break;
            default: Show(iconColor: color); break;
        }
    }

    private void Show(
        TYPE_BADGE_BG bg = default, TYPE_BADGE_ICON icon = default, TYPE_BADGE_COLOR border = default, TYPE_BADGE_COLOR core = default,
        TYPE_BADGE_COLOR iconColor = default)
    {
        itemBadge.SetUiBadge(bg, icon, border, core, iconColor);
        Mark();
    }

    // White icons take no colour.
    private void Mark()
    {
        objSelectColor.SetActive(!IsIconInFront || itemBadge.typeIcon > TYPE_BADGE_ICON.Badge_icon_5);
        Mark(lstItemBadgeBg, (int)itemBadge.typeBg);
        Mark(lstItemBadgeIcon, (int)itemBadge.typeIcon);
        Mark(
            lstItemBadgeColor,
            (int)(typeColor switch { TYPE_COLOR.Border_color => itemBadge.typeBorderColor, TYPE_COLOR.Core_color => itemBadge.typeCoreColor, _ => itemBadge.typeIconColor }));
    }

    private static void Mark(List<BadgeCell> cells, int number)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Mark.GameObject.SetActive(i + 1 == number);
            cells[i].Back.PictureName = i + 1 == number ? "ui/boost/slot_chosen" : "ui/boost/slot";
        }
    }

    private readonly record struct BadgeCell(Image Back, Image Mark);
}
