namespace Talmoria;

/// <summary>Sends a butterfly once through the scene: the first one at once, all others later and only in a level.</summary>
public sealed class ButterflyEffect : Component
{
    private const float FlightTime = 15;
    private const float Pause = 30;

    public int ID;

    protected override void OnStart()
    {
        if (ID == 1) Fly("Fly1");
        else Delay(FlyLater, Pause);
    }

    private void FlyLater()
    {
        if (UIGameplayManager.Instance != null) Fly("Fly2");
    }

    private void Fly(string path) => ScenePath.Follow(GameObject, path, FlightTime).Ease(Ease.Linear).OnDone(() => GameObject.SetActive(false));
}
