namespace Talmoria.Engine;

/// <summary>A switch that changes with every click.</summary>
public sealed class Toggle : Component, IPressTarget
{
    private bool isOn;

    /// <summary>Is shown only while the toggle is on.</summary>
    public GameObject? Mark { get; set; }

    /// <summary>Is shown only while the toggle is off.</summary>
    public GameObject? OffMark { get; set; }

    /// <summary>Receives every new state.</summary>
    public Action<bool>? Changed { get; set; }

    public bool Interactable { get; set; } = true;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            SetQuietly(value);
            Listeners.Call(Changed, value, this);
        }
    }

    /// <summary>Sets the state without telling the listeners.</summary>
    public void SetQuietly(bool on)
    {
        isOn = on;
        ShowState();
    }

    void IPressTarget.PointerDown(Vector2 point) { }

    void IPressTarget.PointerUp(Vector2 point, bool isClick)
    {
        if (isClick && Interactable && PointerRouter.IsAnswering(GameObject)) IsOn = !isOn;
    }

    protected override void OnWake() => ShowState();

    private void ShowState()
    {
        Mark?.SetActive(isOn);
        OffMark?.SetActive(!isOn);
    }
}
