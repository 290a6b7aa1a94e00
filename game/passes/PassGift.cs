namespace Talmoria;

/// <summary>The great gift behind the last tier of a pass, for those who have premium.</summary>
public abstract class PassGift : Component
{
    public PassSlot Slot { get; private set; } = null!;

    protected void Draw(PassScreen screen, int tier, IReadOnlyList<(REWARD_TYPE, int)> rewards, float width)
    {
        var root = GameObject;
        root.Rays(0, 16, width * 1.23f, 0.85f);
        var table = root.Picture(PassArt.Folder + "last_gift", 0, 16, width);
        root.Fill("ui/panel/ribbon_purple", 0, -width * 0.435f, width * 0.9f, 58, 0.7f).GameObject.Term("SeasonPass/LastGift", 0, 5, width * 0.62f, 36, 25, "Purple");
        var claim = root.WideButton("Clam", 0, -width * 0.435f, width * 0.66f, height: 58);
        var (tick, padlock) = (root.Picture("ui/check", width * 0.32f, width * 0.32f, 70), root.Picture(PassArt.Lock, width * 0.34f, width * 0.35f, 54));
        Slot = root.Add<PassSlot>(slot => slot.Use(screen, tier, true, rewards, table.GameObject, claim.GameObject, tick.GameObject, padlock.GameObject));
        Slot.IsGift = true;
        table.MakeButton(Slot.Click);
        claim.Click = Slot.Click;
    }
}
