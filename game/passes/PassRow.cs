namespace Talmoria;

/// <summary>One tier of a pass: its number, what it gives to everybody, and what it adds with premium.</summary>
public abstract class PassRow : Component
{
    private Image disc = null!;
    private Label txtLevel = null!;

    public PassSlot Free { get; protected set; } = null!;

    public PassSlot Buy { get; protected set; } = null!;

    /// <summary>Shows how the row stands while the tiers up to this one are open.</summary>
    public void Refresh(int number, int open)
    {
        disc.PictureName = number <= open ? "ui/button/round_gold" : "ui/button/round_grey";
        txtLevel.Style = number <= open ? "Orange" : "Plum";
        Free.Refresh(number <= open);
        Buy.Refresh(number <= open);
    }

    protected void Number(int number, float y, float size)
    {
        disc = GameObject.Picture("ui/button/round_grey", 0, y, size);
        txtLevel = disc.GameObject.Text($"{number}", 0, size * 0.03f, size * 0.8f, size * 0.6f, size * 0.48f, "Plum");
    }
}
