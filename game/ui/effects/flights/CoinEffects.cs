namespace Talmoria;

/// <summary>Some coins that slide away together.</summary>
public sealed class CoinEffects : Component
{
    private const float Turn = 0.25f;

    /// <summary>Along the path "movecoins" at first, then sideways to the middle.</summary>
    public void DestroyConis()
    {
        var sliding = ScenePath.Follow(GameObject, "movecoins", 1).Ease(Ease.OutQuad);
        GameObject.TweenWait(Turn).OnDone(() =>
        {
            sliding.Kill();
            GameObject.TweenLocalX(0, 1 - Turn).Ease(Ease.InCubic);
        });
    }
}
