/*
 * Takes arrived orders out of the deliveries and lays them out in a single popup that grows with
 * their number. ShowArrived passes each order to the UI controller, and SetInfo turns a thing into
 * a picture with rays, stars, name and gains on the shelf. Each addition ends in Arrange, which
 * places all things again and resizes the window around them. Build has to fill the shelf, back,
 * ribbon and entrance before SetInfo can run.
 */
namespace Talmoria;

/// <summary>Tells what has arrived from the deliveries, all of it side by side.</summary>
public sealed class ItemUpgradeDone : PopupBase
{
    /// <summary>So many things have room.</summary>
    public const int MostThings = 4;

    private const float Width = 500;
    private const float ThingStep = 270;
    private const float SmallScale = 0.8f;
    private const float ArriveTime = 0.35f;
    private const float GainScale = 1.35f;
    private const string Gains = "Gains";

    private static Instance<ItemUpgradeDone> present;

    private readonly List<GameObject> pictures = [];
    private GameObject ribbon = null!;
    private GameObject back = null!;
    private GameObject shelf = null!;
    private EFPopupBtn entrance = null!;

    public static ItemUpgradeDone? instance => present.Value;

    public bool HasRoom => pictures.Count < MostThings;

    public Button btnOK { get; private set; } = null!;

    /// <summary>Hands the kitchens what was ordered for them and has arrived, and shows it in one window.</summary>
    [MapPopup(MapMoment.Order, 10)]
    public static bool ShowArrived()
    {
        for (var things = 0; things < MostThings; things++)
        {
            // Running out of orders ends the loop: false if the first try finds none, true if at
            // least one was shown. After four the loop stops without asking for a fifth.
            if (Deliveries.TakeArrived() is not { } order) return things > 0;
            UIController.Instance?.ShowUpgradeDone(order.IDItem, order.IDRes);
        }
        return true;
    }

    /// <summary>Adds a thing as it is now.</summary>
    public void SetInfo(int id, int idRes)
    {
        // A thing that the table doesn't know adds nothing, so it takes up no room either.
        if (!ConnectDB.GetUpgradeRes(idRes).TryGetValue(id, out var rows)) return;
        var level = DataManager.GetInstance().GetItemUpgradeData(idRes, id);
        var name = Localization.Translate(ItemUpgradeHandlde.TermOf(idRes, id));
        var thing = shelf.Area("Thing", 0, 0, 1, 1);
        var rays = thing.Picture("fx/rays", 0, 48, 330);
        rays.Color = Color.Parse("#FFC848");
        rays.GameObject.Add<Turning>();
        // For a kitchen that the game lacks its house is shown.
        var picture = ContentPack.OfRestaurant(idRes).IsThere ? ItemUpgradeHandlde.PictureOf(idRes, rows[0], level) : $"feature/map/imageInfoRes{idRes}";
        pictures.Add(thing.Icon(picture, 0, 48, 240, 170).GameObject);
        // Rows start at level 1, so level 3 compares rows[1] with rows[2]. A thing at level 1 has
        // no earlier row and gets no gains.
        if (level > 1) GainSign.Show(thing.Area(Gains, 0, 0, 1, 1), rows[level - 2], rows[level - 1], 0, 0, GainScale);
        AddStars(thing, level);
        thing.Text(name, 0, 152, 270, 40, 28, "Brown");
        entrance.Btn.Add(new ButtonEF { Btn = pictures[^1], MoveType = MoveType.Scale });
        Arrange();
    }

    /// <summary>Closes it.</summary>
    public void onClose()
    {
        AudioManage.instance.PlayButtonClick();
        Hide();
    }

    protected override void OnEnable()
    {
        present.Set(this);
        AudioManage.instance.PlayUpgrade();
        // The list is read when the delay ends, so things added after the window was enabled get
        // their burst too, at the place Arrange gave them by then.
        Delay(() => pictures.ForEach(picture => Effects.Play("upgrade_done", picture.Position, GameObject)), ArriveTime);
    }

    protected override void OnDisable() => present.Clear(this);

    [Template("Prefab/ItemUpgradeDone")]
    private static GameObject Build() => Popup.Window<ItemUpgradeDone>("ItemUpgradeDone", Width, 440, (window, done) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -92);
        var title = window.Title("", Tone.Purple).Bind("Upgrade/Arrived");
        window.Head("feature/popup/cook", 176, -40);
        (done.back, done.ribbon, done.entrance) = (window.Back.GameObject, title.GameObject.Parent!, window.Entrance);
        done.shelf = window.Panel.Area("Things", 0, 0, 1, 1);
        done.btnOK = window.Panel.WideButton("OK", 0, -154, 230, click: done.onClose);
        done.btnOK.GameObject.Name = Kit.CloseName;
        done.btnOK.GameObject.Add<BackButton>();
        window.PopIn(done.btnOK);
    });

    /// <summary>
    /// Lays out three empty stars at -66, 0 and 66, and hands the filled ones over them to
    /// ControlStar with the level as their number.
    /// </summary>
    private static void AddStars(GameObject thing, int level)
    {
        var row = thing.Area("Stars", 0, -76, 1, 1);
        GameObject[] stars = [.. new[] { -1, 0, 1 }.Select(place => Star(row.Picture("ui/star_empty", place * 66, 0, 62)))];
        row.Add<ControlStar>(shown => (shown.starIcon, shown.numberStar) = (stars, level));
    }

    /// <summary>
    /// The filled star is a child of the empty one and starts inactive at scale zero, so only the
    /// empty one shows at first.
    /// </summary>
    private static GameObject Star(Image place)
    {
        var star = place.GameObject.Picture("ui/star", 0, 0, 62).GameObject;
        star.Add<ZoomStar>();
        star.LocalScale = Vector2.Zero;
        star.SetActive(false);
        return star;
    }

    /// <summary>
    /// Runs over all things, not just the new one, because a second thing shifts and shrinks the
    /// first and moves its gains.
    /// </summary>
    private void Arrange()
    {
        var things = shelf.Children;
        var isAlone = things.Count == 1;
        for (var i = 0; i < things.Count; i++)
        {
            // Centres the row on zero: two things stand at -135 and 135, three at -270, 0 and 270.
            things[i].AnchoredPosition = new Vector2((i - (things.Count - 1) / 2f) * ThingStep, 0);
            things[i].LocalScale = new Vector2(isAlone ? 1 : SmallScale);
            if (things[i].Find(Gains) is { } gains)
            {
                (gains.AnchoredPosition, gains.LocalScale) = isAlone ? (new Vector2(-212, 116), Vector2.One) : (new Vector2(-146, 112), new Vector2(0.78f));
            }
        }
        // One thing needs 310 and fits, so nothing is added; two need 580 and add 80, four need
        // 1120 and add 620. The ribbon grows by 100 at most, while the back and the width for
        // NarrowFit take all of it.
        var wider = Math.Max(0, things.Count * ThingStep + 40 - Width);
        back.SizeDelta = back.SizeDelta with { X = Width + wider };
        ribbon.SizeDelta = ribbon.SizeDelta with { X = Width + 80 + Math.Min(wider, 100) };
        GameObject.Find(Popup.Stand)!.Get<NarrowFit>()!.Width = Width + wider + 120;
    }
}
