namespace Talmoria;

/// <summary>A panel at the edge of the screen that tells how a dish is made: its picture, and what goes into it.</summary>
public sealed class UIInstructionHandle : Component
{
    private const int MostIngredients = 4;
    private const int LastRestaurant = 5;
    private const float SlideTime = 0.5f;
    private const float ShownTime = 2;
    private const float Width = 640;
    private const float Height = 116;
    private const float FirstPlace = 98;
    private const float Step = 118;
    private const float PictureSize = 78;

    private static Instance<UIInstructionHandle> instance;

    private readonly List<Image> imgIngredient = [];
    private readonly List<GameObject> imgPlus = [];
    private Image imgItem = null!;
    private GameObject imgBar = null!;

    /// <summary>The panel of the present screen.</summary>
    public static UIInstructionHandle? Instance => instance.Value;

    /// <summary>Where the bar waits, with only its button in view.</summary>
    public Vector2 startBarPosX { get; } = new(-Width, 0);

    public Vector2 endBarPosX { get; } = new(-24, 0);

    /// <summary>The player has set it moving.</summary>
    public bool isLock { get; private set; }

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
        imgItem.PictureName = spriteItem;
        for (var i = 0; i < imgIngredient.Count; i++)
        {
            var isNeeded = i < spriteIngredients.Count;
            imgIngredient[i].GameObject.SetActive(isNeeded);
            if (isNeeded) imgIngredient[i].PictureName = spriteIngredients[i];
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
            var bar = panel.imgBar = root.Fill("ui/panel/board", 0, 0, Width, Height).GameObject;
            bar.Pivot = new Vector2(0, 0.5f);
            bar.AnchoredPosition = panel.startBarPosX;
            panel.imgItem = bar.Icon("ui/button/help", FirstPlace - Width / 2, 0, PictureSize, PictureSize);
            for (var i = 0; i < MostIngredients; i++)
            {
                var x = FirstPlace + (i + 1) * Step - Width / 2;
                var sign = bar.Text(i == 0 ? "=" : "+", x - Step / 2, 0, 40, 50, 40, "Plum").GameObject;
                if (i > 0) panel.imgPlus.Add(sign);
                panel.imgIngredient.Add(bar.Icon("ui/button/help", x, 0, PictureSize, PictureSize));
            }
            bar.RoundButton("ui/button/info", Width / 2, 0, 56, panel.OnClickInstructionButton);
        }).GameObject;
    }
}
