namespace Talmoria;

/// <summary>Shows a decoration only while it is in season.</summary>
public sealed class DisableHallowen : Component
{
    protected override void OnEnable() => GameObject.SetActive(GameSetting.OpenHallowen != 0);
}
