namespace Talmoria;

/// <summary>A panel that opens over a screen. Closing it destroys it and tells everyone.</summary>
public abstract class PopupBase : Component
{
    public NamePopups Namepopup { get; }

    public int Priority { get; }

    public virtual NamePopups GetNamePopup() => Namepopup;

    /// <summary>Whether the counters and buttons around the map make room for it.</summary>
    public virtual bool ClearsMap => false;

    /// <summary>It stands beside whatever happens; nothing waits for it to close.</summary>
    public virtual bool IsAside => false;

    public virtual int GetPriority() => Math.Max(0, Priority);

    /// <summary>Shows a hidden popup.</summary>
    public virtual void Show()
    {
        if (Alive(this) && !GameObject.ActiveInHierarchy) GameObject.SetActive(true);
    }

    /// <summary>Closes a popup that is shown.</summary>
    public virtual void Hide()
    {
        if (Alive(this) && GameObject.ActiveInHierarchy) Discard();
    }

    /// <summary>Discards a popup that was closed by hiding it.</summary>
    protected virtual void DestroyPopup()
    {
        if (Alive(this) && !GameObject.ActiveInHierarchy) Discard();
    }

    private void Discard()
    {
        PopupExit.Show(GameObject);
        GameObject.Destroy();
        EventDispatcher.Instance.Dispatch(EventName.DestroyPopup, null);
    }
}
