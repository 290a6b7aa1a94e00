namespace Talmoria;

/// <summary>Offers ready badges to those who found a team and would rather not compose one.</summary>
public sealed class SelectAvata : Component
{
    private const int Badges = 40;
    private const int Columns = 8;
    private const int Shapes = 12;
    private const int Icons = 10;
    private const int Colors = 20;
    private const float Cell = 116;

    private readonly List<Image> lstCheck = [];
    private TeamForm form = null!;

    /// <summary>The badge that is chosen, from 1 on.</summary>
    public int IDAvatar { get; private set; } = 1;

    public static GameObject Create(GameObject hub, TeamForm form) => SocialPanel.Create(hub, 1100, 540, window => window.Panel.Add<SelectAvata>(picker =>
    {
        picker.form = form;
        picker.Build(window);
    }));

    public void OnSelectAvatar(int id)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Mark(id);
    }

    /// <summary>Takes the badge over into the form.</summary>
    public void ChoiceAvata()
    {
        form.idAvata = CodeOf(IDAvatar);
        SocialPanel.Leave();
    }

    // The steps have no divisor in common with the numbers of parts, so that neighbours differ in everything.
    private static int CodeOf(int id) =>
        ItemBadgeController.CodeOf(1 + id * 5 % Shapes, 1 + id * 3 % Icons, 1 + id * 7 % Colors, 1 + (id * 7 + Colors / 2) % Colors, 1 + id * 3 % Colors);

    private void Build(PopupWindow window)
    {
        window.Title("TeamBadge/Title", Tone.Blue, 560);
        var list = window.Panel.Scroll(0, 36, Columns * Cell, 350);
        list.Content.Size = new Vector2(Columns * Cell, Badges / Columns * Cell);
        for (var id = 1; id <= Badges; id++) Add(list.Content, id);
        window.PopIn(window.Panel.WideButton("OK", 0, -202, 240, click: ChoiceAvata));
        Mark(IDAvatar);
    }

    private void Add(GameObject list, int id)
    {
        var (row, column) = Math.DivRem(id - 1, Columns);
        var back = list.Fill("ui/boost/slot", 0, 0, Cell - 8, Cell - 8, 1);
        back.GameObject.Anchor = new Vector2(0.5f, 1);
        back.GameObject.AnchoredPosition = new Vector2((column - (Columns - 1) / 2f) * Cell, -(row + 0.5f) * Cell);
        UISocialHandle.instance?.ConvertAvatarTeam(CodeOf(id), ItemBadgeController.Create(back.GameObject, 0, 0, Cell - 28));
        back.MakeButton(() => OnSelectAvatar(id));
        lstCheck.Add(back.GameObject.Picture("ui/boost/chosen", 38, -36, 42));
    }

    private void Mark(int id)
    {
        IDAvatar = id;
        for (var i = 0; i < lstCheck.Count; i++) lstCheck[i].GameObject.SetActive(i + 1 == id);
    }
}
