namespace Talmoria;

/// <summary>The choice of the language.</summary>
public sealed class SettingLanguage : PopupOnMap
{
    private const int Columns = 3;

    // Everybody finds the own language, whatever is set.
    public static readonly string[] OwnNames =
        ["English", "Tiếng Việt", "Français", "日本語", "Deutsch", "Español", "Italiano", "한국어", "Русский", "ไทย", "中文", "Indonesia"];

    private static Instance<SettingLanguage> instance;

    public static SettingLanguage? Instance => instance.Value;

    /// <summary>A button for each language, in their fixed order.</summary>
    public List<GameObject> lstButtonLanguage { get; } = [];

    public Picture sprchoose { get; set; } = null!;

    public Picture sprUnchoose { get; set; } = null!;

    public List<Image> LstImgButton { get; } = [];

    public List<Label> txtLanguage { get; } = [];

    /// <summary>The panel.</summary>
    public GameObject main { get; set; } = null!;

    public override NamePopups GetNamePopup() => NamePopups.Language;

    /// <summary>Speaks another language from now on.</summary>
    public void ChooseLanguage(int ID)
    {
        AudioManage.instance.PlayButtonNormalClick();
        LanguageChoice.Choose(Localization.Languages[ID]);
        ManagerHeart.Instance?.PlusHeart(EventName.NONE, null);
        ResetButton(ID);
    }

    /// <summary>Marks one language.</summary>
    public void ResetButton(int ID)
    {
        for (var i = 0; i < LstImgButton.Count; i++) LstImgButton[i].Picture = i == ID ? sprchoose : sprUnchoose;
    }

    /// <summary>Goes back to the settings.</summary>
    public void Close()
    {
        Hide();
        UIController.Instance?.InitSetting();
    }

    protected override void OnEnable()
    {
        if (Instance == null) instance.Set(this);
        CheckOpenButton();
        GameSetting.lstLanguage = Localization.Languages;
        ResetButton(GameSetting.lstLanguage.ToList().IndexOf(Localization.CurrentLanguage));
    }

    private void CheckOpenButton()
    {
        for (var i = 0; i < lstButtonLanguage.Count; i++) lstButtonLanguage[i].SetActive(GameSetting.IsLanguageOffered(i));
    }

    [Template("Prefabs/Language")]
    private static GameObject Build() => Popup.Window<SettingLanguage>("Language", 820, 436, (window, language) =>
    {
        language.main = window.Panel;
        language.sprchoose = Pictures.Get("ui/button/wide_green");
        language.sprUnchoose = Pictures.Get("ui/button/wide_blue");
        window.Title("Setting/Language");
        window.Face("languages", 320);
        window.Close(language.Close);
        var grid = window.Panel.Area("Languages", 0, -22, 740, 324);
        grid.Add<GridGroup>(group =>
        {
            group.Columns = Columns;
            group.CellSize = new Vector2(236, 72);
            group.Spacing = new Vector2(12, 12);
        });
        for (var i = 0; i < OwnNames.Length; i++)
        {
            var id = i;
            var button = grid.WideButton("", 0, 0, 236, Tone.Blue, 72, () => language.ChooseLanguage(id));
            button.PressedPicture = button.DisabledPicture = null;
            language.txtLanguage.Add(button.GameObject.Text(OwnNames[i], 0, 3, 206, 50, 30, "Plum"));
            language.LstImgButton.Add(button.GameObject.Get<Image>()!);
            language.lstButtonLanguage.Add(button.GameObject);
        }
    });
}
