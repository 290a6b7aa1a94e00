namespace Talmoria;

public sealed partial class BoostGameplay
{
    private const float SlotSize = 85;
    private const float SlotStep = 91;
    private const float LockAlpha = 0.6f;

    /// <summary>Puts the boosters into the scene of a level.</summary>
    public static BoostGameplay AddTo(GameObject canvas)
    {
        var root = canvas.Area("Boosters", 0, 0, 0, 0);
        root.Anchor = Vector2.One;
        // They hang on the wall: whoever walks past hides them, and no button ever lies on a face.
        root.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("Player1", 0));
        return root.Add<BoostGameplay>(bar =>
        {
            bar.canvas = canvas;
            bar.boosterSprite = BoosterSprite.Load();
            (bar.modelBooster4, bar.objUnlockBoost4) = bar.Slot(BoosterId.FastServe, 0, 1, bar.ClickFastServe);
            (bar.modelBooster5, bar.objUnlockBoost5) = bar.Slot(BoosterId.Patience, 1, 0, bar.UsingBoost5);
            (bar.modelBooster10, bar.objUnlockBoost10) = bar.Slot(BoosterId.Cupcake, 0, 0, bar.UsingBoost10);
            bar.LstItemBoost = [bar.modelBooster4.imgBG, bar.modelBooster5.imgBG, bar.modelBooster10.imgBG];
        });
    }

    // They stand in the corner below the pause button, above the heads of the guests who come in there.
    private (ModelBooster Model, GameObject Notice) Slot(int id, int column, int row, Action click)
    {
        var slot = GameObject.Booster(id, -column * SlotStep, -row * SlotStep, SlotSize, click);
        slot.Lock.GameObject.Add<CanvasGroup>(static padlock => padlock.Alpha = LockAlpha);
        var notice = slot.GameObject.Picture("ui/button/new", -32, 34, 52).GameObject;
        notice.SetActive(false);
        return (ModelBooster.Of(slot), notice);
    }

    private void Fit()
    {
        var isTall = GameSetting.isIphoneX;
        GameObject.LocalScale = new Vector2(isTall ? 1.1f : 0.9f);
        GameObject.AnchoredPosition = isTall ? new Vector2(-76, -126) : new Vector2(-47, -127);
    }
}
