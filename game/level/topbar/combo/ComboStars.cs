namespace Talmoria;

/// <summary>
/// A star for each dish of the combo. The longest one is celebrated as long as its badge is on the guest; then each star throws a coin, and they shine
/// until the next combo begins.
/// </summary>
public sealed class ComboStars : Component
{
    private const float First = -32.5f;
    private const float Step = 15.5f;
    private const float Size = 17;
    private const float FullRowTime = 1;
    private const float CoinStep = 0.05f;
    private const float CoinFlight = 0.55f;
    private const float CoinSize = 26;
    private const float CoinRise = -60;
    private const float Pulse = 1.4f;
    private const float FallTime = 0.7f;
    private const float FallStep = 0.04f;
    private const float FallDepth = 46;

    public const float Middle = First + 3.5f * Step;
    public const float PayOutTime = FullRowTime + Combo.Longest * CoinStep;

    public GameObject[] LstItemCombo = [];

    private int count;
    private bool isPayingOut;

    // What falls and flies is drawn before the whole meter.
    private GameObject Meter => GameObject.Parent!;

    public static ComboStars AddTo(GameObject meter)
    {
        var row = meter.Area("Stars", 0, 0, 0, 0);
        var all = Enumerable.Range(0, Combo.Longest).Select(star => row.Icon("ui/star", First + star * Step, -2.5f, Size, Size).GameObject);
        return row.Add<ComboStars>(stars => stars.LstItemCombo = [.. all]);
    }

    public void Show(int count)
    {
        this.count = count;
        if (isPayingOut) return;
        for (var i = 0; i < LstItemCombo.Length; i++) LstItemCombo[i].SetActive(i < count);
    }

    /// <summary>The combo is lost, and so many stars fall off the meter.</summary>
    public void Drop(int fallen)
    {
        Show(0);
        if (fallen >= Combo.FirstPaid) AudioManage.instance.PlayButtonClose();
        for (var i = 0; i < fallen; i++)
        {
            var place = LstItemCombo[i].LocalPosition;
            var star = Meter.Icon("ui/star", place.X, place.Y, Size, Size);
            var thing = star.GameObject;
            var wait = i * FallStep;
            thing.TweenLocalPosition(place - new Vector2(0, FallDepth), FallTime).Ease(Ease.InQuad).Delay(wait);
            star.TweenAlpha(0, FallTime).Ease(Ease.InQuad).Delay(wait).OnDone(thing.Destroy);
        }
    }

    /// <summary>The row is full: its coins fly away.</summary>
    public void PayOut(GameObject target)
    {
        isPayingOut = true;
        foreach (var star in LstItemCombo) star.SetActive(true);
        StartRoutine(ThrowCoins(target));
    }

    private IEnumerator<Wait> ThrowCoins(GameObject target)
    {
        yield return Wait.Seconds(FullRowTime);
        AudioManage.instance.PlayGetCoins();
        foreach (var star in LstItemCombo)
        {
            star.TweenScale(Pulse, CoinFlight).Ease(Ease.Punch);
            ThrowCoin(star.Position, target.Position);
            yield return Wait.Seconds(CoinStep);
        }
        isPayingOut = false;
        Show(count);
    }

    private void ThrowCoin(Vector2 start, Vector2 end)
    {
        var coin = Meter.Icon(RewardPictures.CoinOf(GameSetting.IDWorldMap), 0, 0, CoinSize, CoinSize).GameObject;
        coin.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 2));
        coin.Position = start;
        coin.TweenFloat(0, 1, CoinFlight, part => coin.Position = FlyPath.Parabola(start, end, CoinRise, part)).OnDone(coin.Destroy);
    }
}
