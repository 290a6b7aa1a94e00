using System.Globalization;

namespace Talmoria;

/// <summary>A level on the path of the map.</summary>
public sealed partial class DragSelectLevel : Component
{
    private const float Diameter = 116;
    private const float NumberSize = 37;
    private const float SmallNumberSize = 29;
    private const float RingScale = 0.34f;
    private const float MarkSize = 46;
    private const float TimeToRing = 0.4f;
    private const float RingTime = 1.333f;
    private const float TimeToLand = 0.58f;

    private static readonly Vector2 MarkPlace = new(42, 31);

    private GameObject? animLevel;

    /// <summary>Its number within the world.</summary>
    public int idLevel { get; set; }

    /// <summary>The stars that are shown.</summary>
    public int numberStar { get; private set; }

    /// <summary>Whether the level may be played.</summary>
    public bool unlock { get; private set; }

    /// <summary>It stands for the extra job of its restaurant.</summary>
    public bool isLevelExtra { get; private set; }

    public Image imgIcon { get; private set; } = null!;

    public GameObject objKey { get; private set; } = null!;

    public GameObject objCard { get; private set; } = null!;

    public Label txtLevel { get; private set; } = null!;

    public Button btnClick { get; private set; } = null!;

    private static int Gate => GameSetting.GetKeyUnlock();

    private static int LastLevel => MapData.map.GetValueOrDefault(GameSetting.IDWorldMap)?.maxLevelMap ?? 0;

    /// <summary>A level at its place on the path.</summary>
    public static DragSelectLevel Create(GameObject path, int level, Vector2 place, float scale)
    {
        var root = path.Area($"Level{level}", place.X, place.Y, Diameter, Diameter);
        root.LocalScale = new Vector2(scale);
        return root.Add<DragSelectLevel>(node =>
        {
            node.idLevel = level;
            node.imgIcon = root.Picture("map/node_locked", 0, 0);
            node.imgIcon.TakesTaps = true;
            node.txtLevel = root.Text(level.ToString(CultureInfo.InvariantCulture), 0, 0, 90, 50, NumberSize, "Orange");
            node.objKey = root.Picture("map/mark_key", MarkPlace.X, MarkPlace.Y, MarkSize).GameObject;
            node.objCard = root.Picture("map/mark_card", -MarkPlace.X, MarkPlace.Y, MarkSize).GameObject;
            node.objKey.Add<CardMapEffect>();
            node.objCard.Add<CardMapEffect>();
            node.btnClick = root.Add<Button>(button => (button.Image, button.Click) = (node.imgIcon, node.Tap));
            root.Add<UIClickHandle>();
        });
    }

    /// <summary>Shows how the level stands now.</summary>
    public void UpdateLevelStatus()
    {
        SetUILevel();
        SetActionLevel();
    }

    public void SetUILevel()
    {
        var (open, gate) = (GameData.OnGetLevel(GameSetting.IDWorldMap), Gate);
        var isBarred = idLevel == gate && gate != LastLevel;
        numberStar = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, idLevel);
        var isOpen = idLevel <= open && !isBarred;
        objKey.SetActive(isOpen && !isLevelExtra && !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, idLevel));
        objCard.SetActive(isOpen && !isLevelExtra && !GameSetting.CheckCardDone(GameSetting.IDWorldMap, idLevel));
        if (idLevel == GameSetting.LevelFindKey && isOpen && numberStar == 0) InitStarAnim("Blue", true);
        else ShowBody(isLevelExtra ? "node_extra" : BodyOf(isOpen, gate));
        txtLevel.GameObject.SetActive(idLevel < gate || isOpen);
    }

    /// <summary>Tells whether the level may be played.</summary>
    public void SetActionLevel()
    {
        unlock = idLevel <= GameData.OnGetLevel(GameSetting.IDWorldMap);
    }

    /// <summary>The look right after the way to the level has opened.</summary>
    public void UILevelWhenUnlockDone()
    {
        UpdateLevelStatus();
        GameObject.LocalScale *= 1.25f;
        GameObject.TweenScale(GameObject.LocalScale.Y / 1.25f, 0.3f).Ease(Ease.OutBack);
        Effects.Play("new_level", GameObject.Position, GameObject);
    }

    /// <summary>The look after a gate has opened.</summary>
    public void UnlockLevel()
    {
        if (idLevel <= LastLevel) UpdateLevelStatus();
    }

    /// <summary>Gives the level the look of an extra job.</summary>
    public void ChangeUILevelExtra()
    {
        isLevelExtra = true;
        UpdateLevelStatus();
    }

    public void SetActiveKey(bool active) => objKey.SetActive(active);

    public void SetActiveCard(bool active) => objCard.SetActive(active);

    /// <summary>Plays how the last star arrives.</summary>
    public void AnimComplete() => StartRoutine(AnimCompleteLevel());

    /// <summary>Shows an animation of the ring in place of the body.</summary>
    public void InitStarAnim(string name, bool loop)
    {
        var ring = animLevel ??= GameObject.Area("animLevel", 0, 0, 0, 0);
        ring.Index = 0;
        ring.LocalScale = new Vector2(name == "Blue" ? RingScale : 1);
        var rig = ring.GetOrAdd<Rig>();
        (rig.DataName, rig.TakesTaps) = ("map/level_ring", false);
        rig.SetAnimation(name, loop);
        // The cook marks the place already.
        rig.SetPicture("arrow", "");
        imgIcon.Alpha = 0;
        if (name == "Blue") ShowNumber(NumberSize, "Blue", 0);
    }

    protected override void OnEnable()
    {
        UpdateLevelStatus();
        if (numberStar == 3 && idLevel == GameSetting.Num_Levels && GameSetting.isEffect3star) AnimComplete();
    }

    private string BodyOf(bool isOpen, int gate) => numberStar switch
    {
        >= 3 => "node_won3",
        2 => "node_won2",
        1 => "node_won1",
        _ => isOpen ? "node_yellow" : idLevel < gate ? "node_lock_small" : "node_locked",
    };

    private void ShowBody(string picture)
    {
        animLevel?.Destroy();
        animLevel = null;
        imgIcon.PictureName = "map/" + picture;
        imgIcon.Alpha = 1;
        imgIcon.SetNativeSize();
        // Pictures with stars above them are higher; the disc stays where it is.
        imgIcon.GameObject.Pivot = new Vector2(0.5f, picture == "node_won3" ? 0.5f : 0.58f);
        var style = picture switch { "node_extra" => "Purple", "node_lock_small" => "Plum", _ => "Orange" };
        ShowNumber(picture == "node_won3" ? SmallNumberSize : NumberSize, style, picture is "node_won1" or "node_won2" ? 7 : 0);
    }

    private void ShowNumber(float size, string style, float height)
    {
        (txtLevel.Size, txtLevel.Style) = (size, style);
        txtLevel.GameObject.AnchoredPosition = new Vector2(0, height);
    }

    private IEnumerator<Wait> AnimCompleteLevel()
    {
        ShowBody("node_won2");
        yield return Wait.Seconds(TimeToRing);
        InitStarAnim("SuperStar", false);
        yield return Wait.Seconds(TimeToLand);
        ShowNumber(SmallNumberSize, "Orange", 0);
        yield return Wait.Seconds(RingTime - TimeToLand);
        GameSetting.isEffect3star = false;
        UpdateLevelStatus();
    }
}
