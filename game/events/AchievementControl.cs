namespace Talmoria;

/// <summary>The list of achievements.</summary>
public sealed partial class AchievementControl : PopupOnMap
{
    private const float RowHeight = 146;
    private const float RowGap = 9;
    private const float FirstMedal = 0.45f;
    private const float NextMedal = 0.09f;
    private const float FlyTime = 0.35f;

    private static readonly string[] Numerals = ["I", "II", "III", "IV", "V"];

    private static Instance<AchievementControl> instance;

    private GameObject panel = null!;
    private IconCounter gems = null!;
    private RecyclingList scrollAchievement = null!;
    private bool closed;
    private bool isArriving;
    private bool hasCelebrated;

    public static AchievementControl? intance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.UIAchievement;

    /// <summary>An achievement's term ends with its number, but for one that has texts of its own.</summary>
    public static string TermOf(int id) => id == 11 ? "11b" : $"{id}";

    /// <summary>A translated text with a value in its gap.</summary>
    public static string Fill(string term, string value) => Localization.Translate(term).Replace("{0}", value, StringComparison.Ordinal);

    /// <summary>The achievement at a place of the list.</summary>
    public static AchievementObj At(int index) => ConnectDB.ListAchivementObj[index];

    /// <summary>Whether a great prize may have a show of its own: one is enough as long as the list is open.</summary>
    public bool MayCelebrate() => !hasCelebrated && (hasCelebrated = true);

    /// <summary>Lets gems that were paid fly from their row to the counter.</summary>
    public void Collect(Image paid)
    {
        AudioManage.instance.PlayClickGem();
        var flier = GameObject.Picture(paid.PictureName, 0, 0, paid.GameObject.Size.X).GameObject;
        EffectController.Instance.MoveFood(flier, paid.GameObject.Position, gems.Icon.GameObject.Position, 0, FlyTime, () =>
        {
            AudioManage.instance.PlayRunGem();
            if (!Alive(this)) return;
            CountGems(true);
            gems.Icon.Bounce(1.25f);
        }, true);
    }

    /// <summary>Shows how many gems the player has now.</summary>
    public void CountGems(bool runs) => MiniTopbar.Count(gems, GameConstan.GetGem(), runs);

    /// <summary>Puts all rows into their new order and stays at the same place of the list.</summary>
    public void Refesh()
    {
        ConnectDB.OnSetdataAchie();
        scrollAchievement.SetCount(ConnectDB.ListAchivementObj.Count);
        scrollAchievement.RefreshRows();
    }

    public void ClosedPopup() => Hide();

    public override void Hide()
    {
        if (closed) return;
        closed = true;
        if (UIMapHandle.Instance != null) CheckDataAchie();
        base.Hide();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        panel.LocalScale = Vector2.Zero;
        panel.TweenScale(0.3f, 0.12f).RealTime().OnDone(() => panel.TweenScale(1, 0.3f).RealTime().Ease(Ease.OutBack));
        CountGems(false);
        ConnectDB.OnSetdataAchie();
        isArriving = true;
        scrollAchievement.Begin(ConnectDB.ListAchivementObj.Count, RowAt);
        isArriving = false;
    }

    protected override void OnDestroy() => instance.Clear(this);

    [Template("Prefabs/UIAchievements")]
    private static GameObject Build() => Popup.Window<AchievementControl>("UIAchievements", 960, 556, (window, popup) =>
    {
        Pictures.Load("feature");
        popup.panel = window.Panel;
        popup.panel.AnchoredPosition = new Vector2(0, -68);
        window.Entrance.ScaleWhenShowPopup = false;
        var rays = window.Panel.Picture("ui/panel/light_burst", 0, 270, 900);
        rays.Alpha = 0.6f;
        rays.GameObject.Add<Turning>();
        rays.GameObject.Index = 0;
        window.Panel.Picture("feature/title/achievements", 0, 340, 430).GameObject.Index = 1;
        popup.gems = window.Panel.Counter("ui/reward/gem", 385, 368, 170);
        popup.scrollAchievement = window.Panel.List(0, -14, 916, 482, RowHeight, RowGap);
        popup.scrollAchievement.Padding = 6;
        window.Title("Achievement/Title", Tone.Purple, 700);
        window.Close(popup.Hide);
    });

    // The medals of the first rows pop up one after the other.
    private GameObject? RowAt(int index)
    {
        var row = scrollAchievement.Take(AchievementItem.Path);
        var item = row?.Get<AchievementItem>();
        item?.InitData(index);
        if (isArriving) item?.ShowMedal(FirstMedal + index * NextMedal);
        return row;
    }
}
