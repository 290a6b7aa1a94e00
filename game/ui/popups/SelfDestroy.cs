namespace Talmoria;

/// <summary>Something that is there for a while and then removes itself; it can begin the level with that.</summary>
public sealed class SelfDestroy : PopupBase
{
    /// <summary>Seconds until it goes.</summary>
    public float time;

    /// <summary>It is only hidden, and can come back.</summary>
    public bool CheckDestroy;

    public bool startGameplay;

    public override NamePopups GetNamePopup() => NamePopups.loadingOut;

    protected override void OnEnable() => StartRoutine(Leave());

    private IEnumerator<Wait> Leave()
    {
        yield return Wait.Seconds(time);
        if (startGameplay) GameManage.Instance?.StartGameplay();
        if (CheckDestroy) GameObject.SetActive(false);
        else GameObject.Destroy();
    }
}
