/*
 * Keeps a label at the player's total of boosters. Enabling the component writes the total at
 * once; a later call of UpdateBoot can count up or down from the total last shown.
 */
namespace Talmoria;

/// <summary>Counts all boosters of the player.</summary>
public sealed class ButtonBoot : Component
{
    private const float CountTime = 0.5f;

    private static Instance<ButtonBoot> instance;

    public GameObject Boot = null!;
    public Image ImgBoot = null!;
    public Label txtBoot = null!;

    private int shown;

    public static ButtonBoot? Instance => instance.Value;

    /// <summary>Shows how many there are now, at once or counting.</summary>
    public void UpdateBoot(bool playEffect)
    {
        var total = DataManager.GetInstance().m_DataCurrency.TotalBoost();
        if (playEffect) GameObject.TweenInt(shown, total, CountTime, number => txtBoot.Text = $"{number}");
        else txtBoot.Text = $"{total}";
        // Set while the tween may still run, so the next call counts from this total and not from
        // the number then on screen.
        shown = total;
    }

    public void ShowButtonBoot(float y, float time) => GameObject.TweenLocalY(y, time).RealTime();

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        instance.Set(this);
        UpdateBoot(false);
    }
}
