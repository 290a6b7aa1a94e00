namespace Talmoria;

/// <summary>Hides a short effect when it is over.</summary>
public sealed class StopEffect : Component
{
    public void HideEffect() => GameObject.SetActive(false);

    protected override void OnEnable() => Delay(HideEffect, 1.1f);
}
