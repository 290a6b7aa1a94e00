namespace Talmoria;

/// <summary>A dish that waits a moment and flies along a path to the top bar.</summary>
public sealed class DishesEffect : Component
{
    private const float Pause = 1.2f;
    private const float FlightTime = 0.45f;

    /// <summary>The name of the path.</summary>
    public string path = "";
    public Image dia = null!;

    /// <summary>What the picture shows on the way.</summary>
    public string spitedia = "";

    public void RunEffect()
    {
        GameObject.SetActive(true);
        GameObject.TweenScale(1, 0.1f).OnDone(() =>
        {
            dia.PictureName = spitedia;
            ScenePath.Follow(GameObject, path, FlightTime).Ease(Ease.Linear).OnDone(OnComplete);
        });
    }

    public void OnComplete()
    {
        AudioManage.instance.PlayRunCoin();
        Landing.Pulse(TopBar.instance?.iconCoins.GameObject);
        GameObject.Destroy();
    }

    protected override void OnStart()
    {
        AudioManage.instance.PlayClickDish();
        GameObject.SetActive(false);
        Delay(RunEffect, Pause);
    }
}
