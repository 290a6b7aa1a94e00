namespace Talmoria;

/// <summary>Founds a team.</summary>
public sealed class CreateTeam : TeamForm
{
    private const int UsualBadge = 1010102;

    private readonly TeamRequest request = new();
    private Button btnCreate = null!;

    /// <summary>Begins anew.</summary>
    public void ResetUI() => Fill("", "", UsualBadge, 0, 1);

    /// <summary>Founds the team if nothing is missing. Gems are taken once the server has agreed.</summary>
    public void OnCreateTeam()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (inputTeamName.Text.Trim().Length < ShortestName) UIController.Instance?.InitPopupError();
        else if (GameConstan.GetGem() < GameSetting._gemCreateTeam) UISocialHandle.instance?.Ask(SocialQuestion.Gems, Localization.Translate("UISocial/NotEnoughGems"), "Upgrade/btn_GetNow", Tone.Green, static () => UIController.Instance?.InitShopAI(GameSetting._gemCreateTeam - GameConstan.GetGem()));
        else if (UIController.RequireInternet()) Send();
    }

    public void Build(GameObject page)
    {
        BuildBadge(page, -344, -70, 190);
        page.Term("TeamBadge/Title", -344, -196, 380, 44, 28);
        page.Fill("ui/panel/inner", 230, 46, 664, 386, 1.2f);
        BuildSettings(page, 230, 194);
        btnCreate = page.IconButton("ui/reward/gem", "", 230, -212, 330, height: 84, click: OnCreateTeam);
        inputTeamName.Changed = _ => ShowWhetherReady();
    }

    protected override void OnEnable() => ShowWhetherReady();

    private void ShowWhetherReady()
    {
        btnCreate.LabelOf().Text = $"{Localization.Translate("CreateTeam/Create")}  {GameSetting._gemCreateTeam}";
        btnCreate.ShowReady(inputTeamName.Text.Trim().Length >= ShortestName);
    }

    private void Send() => request.Send("team_create", ToFields(), static reply =>
    {
        if (reply.status == "2") TipText.Create(null, TipDirection.Up, "Social/TipText_name_team_invalid");
        if (!reply.IsSucessRequest()) return;
        GameConstan.AddGem("CREATE_TEAM_SOCIAL", "Spent", "CreateTeam", -GameSetting._gemCreateTeam, true);
        SocialDataManager.Instance?.LoadTeamDatas();
    });
}
