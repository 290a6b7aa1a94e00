namespace Talmoria;

/// <summary>The root of the scene in which levels are played.</summary>
public sealed partial class UIGameplayManager : Component
{
    private static Instance<UIGameplayManager> instance;

    /// <summary>Holds the kitchen and what flies through it.</summary>
    public GameObject _parent = null!;

    /// <summary>Keeps all taps away while it is shown.</summary>
    public GameObject? _lockClick;

    public static UIGameplayManager? Instance => instance.Value;

    public void ShowLockClick(bool isActive) => _lockClick?.SetActive(isActive);

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
