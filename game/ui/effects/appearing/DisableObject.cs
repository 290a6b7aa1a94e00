namespace Talmoria;

/// <summary>Hides its object some time after it was shown.</summary>
public sealed class DisableObject : Component
{
    public float Time;

    public void DisableObj() => GameObject.SetActive(false);

    protected override void OnEnable() => Delay(DisableObj, Time);
}
