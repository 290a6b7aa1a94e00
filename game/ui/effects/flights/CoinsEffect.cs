namespace Talmoria;

/// <summary>A coin that lies in a level: a press sends a star to the top bar and gives the bonus at once.</summary>
public sealed class CoinsEffect : Component, IPressTarget
{
    private const float RiseHeight = 40;
    private const float RiseTime = 0.3f;
    private const float ReadingTime = 0.9f;

    public int bonus;

    /// <summary>What flies, with its star as the first child.</summary>
    public GameObject StarEffect = null!;
    public GameObject Topbar = null!;

    /// <summary>Whether coins help in this level.</summary>
    public static bool Counts => GameSetting.Type_Level is 1 or 3 or 4 or 10 or (>= 12 and <= 15);

    public void ClickCoin(Vector2 vec) => DestroyCoins();

    public void DestroyCoins()
    {
        var star = StarEffect.Clone(GameObject.Parent);
        star.Position = GameObject.Position;
        star.LocalScale = Vector2.One;
        star.Children[0].Get<StarEffect>()!._target = Topbar;
        star.SetActive(true);
        AudioManage.instance.PlayGetCoins();
        AddCoinTopbar();
        TellBonus();
        foreach (var part in GameObject.GetAll<Component>()) part.CancelAll();
        GameObject.SetActive(false);
    }

    public void AddCoinTopbar()
    {
        if (!Counts) return;
        GameSetting.Current_Coins += bonus;
        GameSetting.Coins_Tip += bonus;
        if (GameSetting.Type_Level == LevelGoal.Coins) EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, bonus);
    }

    private void TellBonus()
    {
        var amount = GameObject.Parent!.Text($"+{bonus}", GameObject.LocalPosition.X, GameObject.LocalPosition.Y, 90, 44, 36, "Orange");
        amount.GameObject.TweenLocalY(amount.GameObject.LocalPosition.Y + RiseHeight, RiseTime).Ease(Ease.OutCubic);
        amount.TweenAlpha(0, RiseTime).Delay(ReadingTime).OnDone(amount.GameObject.Destroy);
    }

    void IPressTarget.PointerDown(Vector2 point) => ClickCoin(point);

    void IPressTarget.PointerUp(Vector2 point, bool isClick) { }
}
