namespace Talmoria;

/// <summary>Shows a decoration only while it is in season.</summary>
public sealed class DisableHallowen : Component
{
    public void EventDisableHallowen(EventName eventname, object? ob) => GameObject.SetActive(GameSetting.OpenHallowen != 0);

    protected override void OnEnable() => EventDisableHallowen(EventName.DisableHallowenIcon, null);
}
