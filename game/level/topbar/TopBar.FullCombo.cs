namespace Talmoria;

// The longest combo is celebrated on the meter as long as its badge is on the guest. Then each star throws a coin. They shine until the next combo begins.
public sealed partial class TopBar
{
    private const float FullRowTime = 1;
    private const float CoinStep = 0.05f;
    private const float CoinFlight = 0.55f;
    private const float CoinSize = 26;
    private const float CoinRise = -60;
    private const float StarPulse = 1.4f;
    private const float CheerFades = 0.25f;

    private bool isCelebratingCombo;

    private void ShowStars()
    {
        if (isCelebratingCombo) return;
        for (var i = 0; i < LongestCombo; i++) LstItemCombo[i].SetActive(i < CountCombo);
    }

    private void CashIn()
    {
        isCelebratingCombo = true;
        foreach (var star in LstItemCombo) star.SetActive(true);
        StartRoutine(PayOut());
        var cheer = objCombo.Text($"x{LongestCombo}", DialX, 1, 50, 40, 26, "Orange");
        var word = cheer.GameObject;
        word.LocalScale = Vector2.Zero;
        word.TweenScale(1, 0.35f).Ease(Ease.OutBack);
        cheer.TweenAlpha(0, CheerFades).Delay(FullRowTime + LongestCombo * CoinStep).OnDone(word.Destroy);
        objCombo.TweenScale(ComboScale * 1.18f, 0.6f).Ease(Ease.Punch);
    }

    private IEnumerator<Wait> PayOut()
    {
        yield return Wait.Seconds(FullRowTime);
        AudioManage.instance.PlayGetCoins();
        foreach (var star in LstItemCombo)
        {
            star.TweenScale(StarPulse, CoinFlight).Ease(Ease.Punch);
            ThrowCoin(star);
            yield return Wait.Seconds(CoinStep);
        }
        isCelebratingCombo = false;
        ShowStars();
    }

    // Where coins count they fly to the goal, else to what the combo has earned.
    private void ThrowCoin(GameObject star)
    {
        var coin = objCombo.Icon(RewardPictures.CoinOf(GameSetting.IDWorldMap), 0, 0, CoinSize, CoinSize).GameObject;
        coin.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 2));
        var (start, end) = (star.Position, (levelType is LEVEL_TYPE.COIN or LEVEL_TYPE.COMBO ? iconCoins : (Component)txtCoinCombo).GameObject.Position);
        coin.Position = start;
        coin.TweenFloat(0, 1, CoinFlight, part => coin.Position = FlyPath.Parabola(start, end, CoinRise, part)).OnDone(coin.Destroy);
    }
}
