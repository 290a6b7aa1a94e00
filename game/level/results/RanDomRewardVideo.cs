namespace Talmoria;

/// <summary>A label with the coins of the level that flies to its target and pays them once more.</summary>
public sealed class RanDomRewardVideo : Component
{
    private const float Rest = 0.5f;
    private const float FlyTime = 0.5f;

    public Label numberCoin { get; set; } = null!;

    public GameObject _target { get; set; } = null!;

    protected override void OnEnable()
    {
        numberCoin.Text = $"{GameSetting.Current_Coins}";
        StartRoutine(Move());
    }

    private IEnumerator<Wait> Move()
    {
        yield return Wait.Seconds(Rest);
        GameObject.TweenPosition(_target.Position, FlyTime);
        yield return Wait.Seconds(FlyTime);
        yield return Wait.Seconds(Rest);
        GameObject.SetActive(false);
        GameWin.Instance?.PlayTextDoubleCoins();
    }
}
