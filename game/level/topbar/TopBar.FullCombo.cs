namespace Talmoria;

// The longest combo is cashed in: its stars leave the meter as coins, and the row is free for the next one.
public sealed partial class TopBar
{
    private const float FullRowTime = 0.3f;
    private const float CoinStep = 0.05f;
    private const float CoinFlight = 0.55f;
    private const float CoinSize = 26;
    private const float CoinRise = -60;
    private const float CheerTime = 1.3f;

    private void CashIn()
    {
        StartRoutine(EmptyRow());
        var cheer = imgBGProgressbar.GameObject.Text($"x{LongestCombo}!", 0, -1, 110, 36, 28, "Orange");
        var word = cheer.GameObject;
        word.LocalScale = Vector2.Zero;
        word.TweenScale(1, 0.35f).Ease(Ease.OutBack).Delay(FullRowTime);
        cheer.TweenAlpha(0, 0.25f).Delay(FullRowTime + CheerTime).OnDone(word.Destroy);
        objCombo.TweenScale(ComboScale * 1.18f, 0.6f).Ease(Ease.Punch);
    }

    private IEnumerator<Wait> EmptyRow()
    {
        yield return Wait.Seconds(FullRowTime);
        AudioManage.instance.PlayGetCoins();
        foreach (var star in LstItemCombo)
        {
            // The next combo may have begun already.
            if (CountCombo == LongestCombo) star.SetActive(false);
            FlyOff(star);
            yield return Wait.Seconds(CoinStep);
        }
    }

    // Where coins count they fly to the goal, else to what the combo has earned.
    private void FlyOff(GameObject star)
    {
        var coin = objCombo.Icon(RewardPictures.CoinOf(GameSetting.IDWorldMap), 0, 0, CoinSize, CoinSize).GameObject;
        coin.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 2));
        var (start, end) = (star.Position, (levelType is LEVEL_TYPE.COIN or LEVEL_TYPE.COMBO ? iconCoins : (Component)txtCoinCombo).GameObject.Position);
        coin.Position = start;
        coin.TweenFloat(0, 1, CoinFlight, part => coin.Position = FlyPath.Parabola(start, end, CoinRise, part)).OnDone(coin.Destroy);
    }
}
