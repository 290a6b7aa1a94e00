namespace Talmoria;

/// <summary>Holds the game while an account changes, so that nothing is played for the wrong player. The server's answer ends it, or that there is none.</summary>
public sealed class AccountWait : Component
{
    private const int AboveWindows = 1900;

    private static Instance<AccountWait> instance;

    public static bool IsOpen => instance.Value != null;

    public static void Open()
    {
        if (IsOpen) return;
        var cover = Templates.Create<AccountWait>().GameObject;
        Scenes.Kept.Add(cover);
        cover.SetActive(true);
    }

    public static void Close()
    {
        if (instance.Value is not { } open) return;
        instance.Clear(open);
        open.GameObject.Destroy();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        BackKey.Push(this, static () => { }, static () => true);
    }

    protected override void OnDisable()
    {
        BackKey.Pop(this);
        instance.Clear(this);
    }

    [Template("Prefabs/AccountWait")]
    private static GameObject Build()
    {
        var root = new GameObject("AccountWait");
        root.Stretch(-10);
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Tutorial", AboveWindows));
        root.Backdrop();
        root.Waiting(0, 0);
        return root.Add<AccountWait>().GameObject;
    }
}
