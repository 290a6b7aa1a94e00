namespace Talmoria;

/// <summary>What the founder of a team decides: its name, description and badge, who may join, and the stars that takes.</summary>
public abstract class TeamForm : Component
{
    protected const int ShortestName = 3;
    protected const int LongestName = 12;

    private const int LongestDescription = 100;
    private const float Row = 74;

    private Button btnPrevLevel = null!;
    private Button btnNextLevel = null!;
    private Label txtType = null!;
    private Label txtStar = null!;

    public InputField inputTeamName { get; private set; } = null!;

    public InputField inputTeamDes { get; private set; } = null!;

    public ItemBadgeController imgAvatar { get; private set; } = null!;

    /// <summary>The code of the badge.</summary>
    public int idAvata
    {
        get;
        set
        {
            field = value;
            UISocialHandle.instance?.ConvertAvatarTeam(value, imgAvatar);
        }
    }

    /// <summary>0 when everybody may join; 1 when the owner is asked.</summary>
    public int idTeamType { get; private set; }

    /// <summary>The stars that a player needs to join. Nobody can ask for more than they have themselves.</summary>
    public int levelIndex { get; private set; } = 1;

    /// <summary>Lets the player compose the badge.</summary>
    public void ChangeAvata() => Open(DesignBadgeController.Create);

    /// <summary>Offers ready badges.</summary>
    public void PickAvata() => Open(SelectAvata.Create);

    protected void Fill(string name, string description, int badge, int type, int stars)
    {
        (inputTeamName.Text, inputTeamDes.Text, idAvata) = (name, description, badge);
        ShowType(type == 0 ? 0 : 1);
        ShowStars(stars);
    }

    /// <summary>The settings below each other, their upper edge at a place.</summary>
    protected void BuildSettings(GameObject parent, float x, float top)
    {
        inputTeamName = parent.Input("CreateTeam/Name", x, top - Row / 2, 600, 56, LongestName);
        inputTeamDes = parent.Input("CreateTeam/Description", x, top - Row * 1.5f, 600, 56, LongestDescription);
        txtType = BuildChoice(parent, "CreateTeam/Type", x, top - Row * 2.5f, step => ShowType(1 - idTeamType), out _, out _);
        txtStar = BuildChoice(parent, "CreateTeam/Stars", x, top - Row * 3.5f, step => ShowStars(levelIndex + step), out btnPrevLevel, out btnNextLevel);
        txtStar.GameObject.Parent!.Icon("ui/star", -58, 2, 40, 40);
    }

    protected void BuildBadge(GameObject parent, float x, float y, float size)
    {
        imgAvatar = ItemBadgeController.Create(parent, x, y, size);
        imgAvatar.GameObject.Add<Image>(static area => (area.Color, area.TakesTaps) = (Color.Clear, true)).MakeButton(ChangeAvata);
        parent.RoundButton("ui/button/menu", x - size * 0.42f, y - size * 0.36f, 58, PickAvata);
        parent.RoundButton("ui/button/edit", x + size * 0.42f, y - size * 0.36f, 58, ChangeAvata);
    }

    /// <summary>The fields that the server takes.</summary>
    protected (string, object)[] ToFields() =>
    [
        ("team_name", inputTeamName.Text), ("team_avatar_id", idAvata), ("team_avatar_url", ""), ("team_type", idTeamType), ("team_description", inputTeamDes.Text), ("require_star", levelIndex),
    ];

    private void Open(Func<GameObject, TeamForm, GameObject> choice)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UISocialHandle.instance is { } hub) hub.Open(choice(hub.GameObject, this));
    }

    private static Label BuildChoice(GameObject parent, string term, float x, float y, Action<int> step, out Button previous, out Button next)
    {
        parent.Term(term, x - 176, y, 230, 44, 27, align: HorizontalAlign.Left);
        var value = parent.Fill("ui/panel/inner", x + 130, y, 230, 54, 0.7f).GameObject;
        previous = parent.RoundButton("ui/button/arrow_left", x - 18, y, 54, () => Take(-1));
        next = parent.RoundButton("ui/button/arrow_right", x + 278, y, 54, () => Take(1));
        return value.Text("", 0, 2, 200, 40, 27);

        void Take(int change)
        {
            AudioManage.instance.PlayButtonNormalClick();
            step(change);
        }
    }

    private void ShowType(int type)
    {
        idTeamType = type;
        txtType.Bind(type == 0 ? "TEAM_TYPE_PUBLIC" : "TEAM_TYPE_PRIVATE");
    }

    private void ShowStars(int stars)
    {
        levelIndex = Math.Max(1, stars);
        txtStar.Text = $"{levelIndex}";
        (btnPrevLevel.Interactable, btnNextLevel.Interactable) = (levelIndex > 1, levelIndex < DataManager.GetInstance().m_DataCurrency.TotalStars);
    }
}
