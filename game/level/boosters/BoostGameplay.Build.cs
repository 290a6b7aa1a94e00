namespace Talmoria;

public sealed partial class BoostGameplay
{
    private const float SlotSize = 85;
    private const float SlotStep = 95;

    /// <summary>Puts the boosters into the scene of a level.</summary>
    public static BoostGameplay AddTo(GameObject canvas)
    {
        var root = canvas.Area("Boosters", 0, 0, SlotSize, 2 * SlotStep + SlotSize);
        root.Anchor = new Vector2(1, 0.5f);
        root.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 1));
        return root.Add<BoostGameplay>(bar =>
        {
            bar.canvas = canvas;
            bar.boosterSprite = BoosterSprite.Load();
            (bar.modelBooster4, bar.objUnlockBoost4) = bar.Slot(FastServe, SlotStep, bar.ClickFastServe);
            (bar.modelBooster5, bar.objUnlockBoost5) = bar.Slot(Patience, 0, bar.UsingBoost5);
            (bar.modelBooster10, bar.objUnlockBoost10) = bar.Slot(Cupcake, -SlotStep, bar.UsingBoost10);
            bar.LstItemBoost = [bar.modelBooster4.imgBG, bar.modelBooster5.imgBG, bar.modelBooster10.imgBG];
        });
    }

    private (ModelBooster Model, GameObject Notice) Slot(int id, float y, Action click)
    {
        var slot = GameObject.Booster(id, 0, y, SlotSize, click);
        var notice = slot.GameObject.Picture("ui/button/new", -32, 34, 52).GameObject;
        notice.SetActive(false);
        return (ModelBooster.Of(slot), notice);
    }

    private void Fit()
    {
        var isTall = GameSetting.isIphoneX;
        GameObject.LocalScale = new Vector2(isTall ? 1.1f : 0.9f);
        GameObject.AnchoredPosition = isTall ? new Vector2(-80, 70) : new Vector2(-60, 148);
    }
}
