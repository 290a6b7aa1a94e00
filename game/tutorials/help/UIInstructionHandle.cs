namespace Talmoria;

/// <summary>A panel at the edge of the screen that tells how a dish is made: its picture, and what goes into it.</summary>
public sealed class UIInstructionHandle : Component
{
    private const int MostIngredients = 6;
    private const int LastRestaurant = 5;
    private const float SlideTime = 0.5f;
    private const float ShownTime = 2;
    private const float Height = 116;
    private const float FirstPlace = 88;
    private const float Step = 94;
    private const float PictureSize = 74;
    private const float MostEnlarged = 1.2f;
    private const float Edge = 30;

    private static Instance<UIInstructionHandle> instance;

    private readonly List<Image> imgIngredient = [];
    private readonly List<GameObject> imgPlus = [];
    private Image imgItem = null!;
    private GameObject whole = null!;
    private GameObject imgBar = null!;

    /// <summary>The panel of the present screen.</summary>
    public static UIInstructionHandle? Instance => instance.Value;

    /// <summary>Where the bar waits, with only its button in view.</summary>
    public Vector2 startBarPosX => new(-imgBar.Size.X, 0);

    public Vector2 endBarPosX { get; } = new(-24, 0);

    /// <summary>The player has set it moving.</summary>
    public bool isLock { get; private set; }

    /// <summary>
    /// The panel with a dish as an order shows it, layer by layer; null for a dish that isn't put together. It is made for the first recipe that a player
    /// asks for.
    /// </summary>
    public static UIInstructionHandle? Fill(GameObject dish)
    {
        var layers = dish.GetAll<Image>().Where(static layer => layer.GameObject.ActiveInHierarchy).ToArray();
        string[] parts = layers.Length == 1 ? FoodsOf(dish) : [.. layers.Select(static layer => layer.PictureName)];
        if (parts.Length < 2) return null;
        if (Instance == null) Templates.Create<UIInstructionHandle>(UIController.Instance?._parent).GameObject.SetActive(true);
        Instance?.ShowDish(dish, layers, parts);
        return Instance;
    }

    public void OnMoveOut()
    {
        if (!isLock) Slide(endBarPosX);
    }

    public void OnMoveIn() => Slide(startBarPosX).Ease(Ease.OutBack);

    /// <summary>Shows the panel in one of the restaurants that have recipes.</summary>
    public void OnSetData(int idRestaurant)
    {
        if (idRestaurant is >= 1 and <= LastRestaurant) OnMoveOut();
    }

    /// <summary>Fills the panel with a dish and what it is made of.</summary>
    public void OnSetInstruction(string spriteItem, IReadOnlyList<string> spriteIngredients)
    {
        whole.DestroyChildren();
        imgItem.GameObject.SetActive(spriteItem.Length > 0);
        imgItem.PictureName = spriteItem;
        var width = WidthFor(spriteIngredients.Count);
        imgBar.AnchoredPosition += new Vector2(imgBar.Size.X - width, 0);
        imgBar.Size = new Vector2(width, Height);
        for (var i = 0; i < imgIngredient.Count; i++)
        {
            var isNeeded = i < spriteIngredients.Count;
            imgIngredient[i].GameObject.SetActive(isNeeded);
            if (isNeeded) ShowPart(imgIngredient[i], spriteIngredients[i]);
            if (i < imgPlus.Count) imgPlus[i].SetActive(i + 1 < spriteIngredients.Count);
        }
    }

    /// <summary>Shows the panel for a moment, or hides it.</summary>
    public void OnClickInstructionButton()
    {
        if (isLock) return;
        AudioManage.instance.PlayButtonNormalClick();
        isLock = true;
        Cancel(OnMoveIn);
        if (imgBar.AnchoredPosition.X < endBarPosX.X) Slide(endBarPosX, () => Delay(OnMoveIn, ShownTime));
        else OnMoveIn();
    }

    protected override void OnEnable()
    {
        if (Instance == null) instance.Set(this);
    }

    protected override void OnDisable() => instance.Clear(this);

    // What is drawn in one piece is made of what stands in the kitchen.
    private static string[] FoodsOf(GameObject dish)
    {
        var (restaurant, number) = (GameSetting.IDRestaurant, DishNumber.FromPicture(dish.GetInChildren<ConfigFoodBase>()?._idFood ?? IDFOOD.NONE));
        if (!Recipes.IsKnown(restaurant, number)) return [];
        var (things, data) = (ConnectDB.GetUpgradeRes(restaurant), DataManager.GetInstance());
        return [.. Recipes.FoodsOf(restaurant, number).Select(food => ItemUpgradeHandlde.PictureOf(restaurant, things[food][0], data.GetItemUpgradeData(restaurant, food)))];
    }

    private void ShowDish(GameObject dish, Image[] layers, string[] parts)
    {
        OnSetInstruction("", parts);
        if (layers is [var only])
        {
            ShowPart(whole.Picture(only.PictureName, 0, 0, PictureSize), only.PictureName);
            return;
        }
        var areas = layers.Select(layer => AreaOf(layer, dish)).ToArray();
        var (low, high) = (areas.Select(static area => area.Low).Aggregate(Vector2.Min), areas.Select(static area => area.High).Aggregate(Vector2.Max));
        var scale = PictureSize / Math.Max(high.X - low.X, high.Y - low.Y);
        for (var i = 0; i < layers.Length; i++)
        {
            var (place, size) = ((areas[i].Low + areas[i].High - low - high) / 2 * scale, (areas[i].High - areas[i].Low) * scale);
            whole.Fill(layers[i].PictureName, place.X, place.Y, size.X, size.Y);
        }
    }

    private static float WidthFor(int ingredients) => FirstPlace + (ingredients + 0.5f) * Step + Edge;

    private static (Vector2 Low, Vector2 High) AreaOf(Image layer, GameObject dish)
    {
        var area = layer.GameObject.Rect;
        return (dish.ToLocal(layer.GameObject.ToCanvas(new Vector2(area.X, area.Y))), dish.ToLocal(layer.GameObject.ToCanvas(new Vector2(area.Right, area.Top))));
    }

    // A layer has its place on the dish; here its solid part fills the slot.
    private static void ShowPart(Image part, string name)
    {
        part.PictureName = name;
        var (size, solid) = (part.Picture!.Size, part.Picture.Solid);
        var scale = Math.Min(MostEnlarged, PictureSize / Math.Max(size.X * solid.Width, size.Y * solid.Height));
        (part.GameObject.Size, part.GameObject.Pivot) = (size * scale, solid.Center);
    }

    private Tween Slide(Vector2 place, Action? done = null)
    {
        Tweens.KillAll(imgBar);
        return imgBar.TweenAnchoredPosition(place, SlideTime).OnDone(() =>
        {
            isLock = false;
            done?.Invoke();
        });
    }

    [Template("UI/Gameplay/Instruction")]
    private static GameObject Build()
    {
        var root = new GameObject("Instruction") { Anchor = new Vector2(0, 0.5f) };
        return root.Add<UIInstructionHandle>(panel =>
        {
            var bar = panel.imgBar = root.Fill("ui/panel/board", 0, 0, WidthFor(0), Height).GameObject;
            bar.Pivot = new Vector2(0, 0.5f);
            bar.AnchoredPosition = panel.startBarPosX;
            var row = bar.Area("Row", 0, 0, 0, 0);
            row.Anchor = new Vector2(0, 0.5f);
            panel.imgItem = row.Icon("ui/button/help", FirstPlace, 0, PictureSize, PictureSize);
            panel.whole = row.Area("Dish", FirstPlace, 0, 0, 0);
            for (var i = 0; i < MostIngredients; i++)
            {
                var x = FirstPlace + (i + 1) * Step;
                var sign = row.Text(i == 0 ? "=" : "+", x - Step / 2, 0, 40, 50, 40, "Plum").GameObject;
                if (i > 0) panel.imgPlus.Add(sign);
                panel.imgIngredient.Add(row.Icon("ui/button/help", x, 0, PictureSize, PictureSize));
            }
            bar.RoundButton("ui/button/info", 0, 0, 56, panel.OnClickInstructionButton).GameObject.Anchor = new Vector2(1, 0.5f);
        }).GameObject;
    }
}
