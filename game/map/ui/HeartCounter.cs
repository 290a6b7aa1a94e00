namespace Talmoria;

/// <summary>Shows the hearts as the heart manager tells them: their number or the mark of infinite ones, and the time until the next.</summary>
public sealed class HeartCounter
{
    private readonly IconCounter counter;
    private readonly Image endless;
    private readonly Label time;

    public HeartCounter(GameObject parent, float x, float y, float width, Action? add = null, float height = 51)
    {
        counter = parent.Counter("ui/reward/heart", x, y, width, plus: add, height: height);
        endless = counter.Root.Icon("ui/reward/heart_infinite", counter.Icon.GameObject.AnchoredPosition.X, 0, height * 1.1f, height * 1.1f);
        endless.GameObject.SetActive(false);
        time = counter.Root.Text("", 14, -height * 0.72f, width * 0.75f, height * 0.5f, height * 0.37f, "Plum");
    }

    /// <summary>Where flying hearts arrive.</summary>
    public Image Icon => endless.GameObject.ActiveSelf ? endless : counter.Icon;

    public GameObject Root => counter.Root;

    public Label Number => counter.Text;

    public GameObject? Add => counter.Plus?.GameObject;

    /// <summary>Shows the hearts of now.</summary>
    public void Show()
    {
        if (ManagerHeart.Instance is not { } hearts) return;
        endless.GameObject.SetActive(hearts.isActiveinfinityHeart);
        counter.Icon.GameObject.SetActive(!hearts.isActiveinfinityHeart);
        Number.GameObject.SetActive(hearts.isActivetxtHeart);
        Number.Text = hearts.strNumHeart;
        time.Text = hearts.strTimeHeart;
        time.GameObject.AnchoredPosition = time.GameObject.AnchoredPosition with { Y = hearts.isActivetxtHeart ? -Root.Size.Y * 0.72f : 0 };
        Add?.SetActive(hearts.isActiveBtnAddHeart);
    }
}
