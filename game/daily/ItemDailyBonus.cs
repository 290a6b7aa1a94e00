namespace Talmoria;

/// <summary>A day of the login bonus: to come, today, or claimed.</summary>
public sealed class ItemDailyBonus : Component
{
    private const float Width = 122;
    private const float LastWidth = 260;
    private const float Height = 149;

    /// <summary>The room between the rings of a leaf.</summary>
    private const float DayWidth = 58;

    private const float LastDayWidth = 108;
    private const float CountTime = 0.8f;
    private const float FastCountTime = 0.2f;
    private const string Last = "_last";

    private readonly List<(Image Icon, Label Count)> shown = [];
    private Image imgBg = null!;
    private Image imgLight = null!;
    private Image imgCheck = null!;
    private Label txtDay = null!;
    private GameObject txtX2 = null!;
    private GameObject content = null!;

    /// <summary>The day, from 1 to 7.</summary>
    public int id { get; private set; }

    private bool IsLast => id == 7;

    public static ItemDailyBonus Create(GameObject parent, int day, float x, float y)
    {
        var isLast = day == 7;
        var root = parent.Area($"Day {day}", x, y, isLast ? LastWidth : Width, Height);
        return root.Add<ItemDailyBonus>(item =>
        {
            item.id = day;
            item.imgLight = root.Rays(0, 0, 290, 0.9f);
            item.imgBg = root.Fill("feature/daily/cell", 0, 0, root.Size.X, Height);
            item.txtDay = root.Term($"Daily{day}", 0, 49, isLast ? LastDayWidth : DayWidth, 30, 21);
            item.content = root.Area("Reward", 0, -12, 1, 1);
            item.txtX2 = root.Text("x2", Width / 2 - 16, 10, 60, 40, 34, "Orange").GameObject;
            item.txtX2.SetActive(false);
            item.imgCheck = root.Picture("ui/boost/chosen", root.Size.X / 2 - 18, -56, 44);
            item.imgCheck.GameObject.SetActive(false);
        });
    }

    /// <summary>The day is still to come.</summary>
    public void SetUINormal() => Show("", false);

    /// <summary>The reward waits to be claimed.</summary>
    public void SetUIToday()
    {
        Show("_today", false);
        imgLight.GameObject.SetActive(true);
        imgBg.GameObject.GetOrAdd<TodayAnimation>().Enabled = true;
        StartRoutine(CountUp());
    }

    /// <summary>The reward was just claimed, as often as a video has made it.</summary>
    public void SetUIClaimedToday(int times = 1)
    {
        Show("_today", true, times);
        imgCheck.GameObject.LocalScale = Vector2.Zero;
        imgCheck.GameObject.TweenScale(1, 0.35f).Ease(Ease.OutBack).RealTime();
    }

    public void SetUIClaimed() => Show("_done", true);

    /// <summary>Counts on to what a video has made of the reward.</summary>
    public void Double(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards)
    {
        StopAllRoutines();
        txtX2.SetActive(true);
        txtX2.LocalScale = Vector2.Zero;
        txtX2.TweenScale(1, 0.4f).Ease(Ease.OutBack).RealTime();
        for (var i = 0; i < shown.Count; i++) Count(i, rewards[i].Type, rewards[i].Quantity / 2, rewards[i].Quantity, FastCountTime);
    }

    /// <summary>A card with the reward that can fly to its counter.</summary>
    public ItemRewardIAP2020 TakeOut(REWARD_TYPE type, int quantity)
    {
        var card = ItemRewardPopup.Create<ItemRewardIAP2020>(GameObject, 0, -8, 100);
        (card.Type, card.Quantity) = (type, quantity);
        card.SetIcon(type, quantity);
        card.SetValueReward(quantity);
        return card;
    }

    private void Show(string look, bool isClaimed, int times = 1)
    {
        StopAllRoutines();
        if (imgBg.GameObject.Get<TodayAnimation>() is { } swelling) swelling.Enabled = false;
        imgBg.GameObject.LocalScale = Vector2.One;
        imgBg.PictureName = "feature/daily/cell" + (IsLast ? Last : "") + look;
        txtDay.Style = look switch { "_today" => "Orange", "_done" => "Plum", _ => IsLast ? "Purple" : "Blue" };
        imgLight.GameObject.SetActive(false);
        imgCheck.GameObject.SetActive(isClaimed);
        txtX2.SetActive(false);
        SetTypeReward(times);
        content.GetOrAdd<CanvasGroup>().Alpha = isClaimed ? 0.55f : 1;
    }

    // The last day shows everything that it brings, the others have one thing each.
    private void SetTypeReward(int times)
    {
        content.DestroyChildren();
        shown.Clear();
        var rewards = DailyBonusController.RewardsOf(id, times);
        if (!IsLast && rewards.Count > 1) rewards.RemoveRange(1, rewards.Count - 1);
        var size = IsLast ? 60 : 78;
        for (var i = 0; i < rewards.Count; i++)
        {
            var x = (i - (rewards.Count - 1) / 2f) * size;
            var icon = content.Icon(RewardPictures.Of((int)rewards[i].Type), x, 8, size - 4, size - 4);
            var count = content.Text(OfferKit.Count(rewards[i].Type, rewards[i].Quantity), x, -size / 2 - 2, size + 14, 30, IsLast ? 20 : 25, "Brown");
            shown.Add((icon, count));
        }
    }

    private IEnumerator<Wait> CountUp()
    {
        var rewards = DailyBonusController.RewardsOf(id);
        foreach (var (_, count) in shown) count.GameObject.SetActive(false);
        yield return Wait.Seconds(0.4f);
        for (var i = 0; i < shown.Count; i++)
        {
            shown[i].Icon.Bounce(1.2f);
            yield return Wait.Seconds(0.15f);
            shown[i].Count.GameObject.SetActive(true);
            Count(i, rewards[i].Type, 0, rewards[i].Quantity, CountTime);
        }
    }

    private void Count(int index, REWARD_TYPE type, int from, int to, float seconds)
    {
        var label = shown[index].Count;
        label.GameObject.SetActive(true);
        label.GameObject.TweenInt(from, to, seconds, number => label.Text = OfferKit.Count(type, number)).RealTime();
    }
}
