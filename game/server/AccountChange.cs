namespace Talmoria;

/// <summary>
/// Holds the game while an account changes, so that nothing is played for the wrong player. With a good connection nobody notices. Where no answer comes in time it ends, and
/// all is as before.
/// </summary>
public sealed class AccountChange : Component
{
    private const float LongestTime = 10;
    private const float TimeToSee = 0.3f;
    private const int AboveWindows = 1900;

    private static Instance<AccountChange> instance;

    private CanvasGroup sight = null!;
    private Action<SignInResult>? ended;

    /// <summary>The one that is under way.</summary>
    public static AccountChange? Instance => instance.Value;

    public static bool IsUnderWay => Instance != null;

    /// <summary>Takes these steps, of which one has to end it; tells at once that nothing comes of it while another one is under way.</summary>
    public static void Begin(Func<AccountChange, IEnumerator<Wait>> steps, Action<SignInResult> ended)
    {
        if (IsUnderWay)
        {
            ended(SignInResult.Refused);
            return;
        }
        var change = Templates.Create<AccountChange>();
        change.ended = ended;
        Scenes.Kept.Add(change.GameObject);
        change.GameObject.SetActive(true);
        change.StartRoutine(steps(change));
    }

    /// <summary>Lets the game go on. What is still on its way comes too late.</summary>
    public void End(SignInResult result)
    {
        if (!Alive(this)) return;
        GameObject.Destroy();
        ended?.Invoke(result);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        BackKey.Push(this, static () => { });
        StartRoutine(EndInTime());
    }

    protected override void OnDisable()
    {
        BackKey.Pop(this);
        instance.Clear(this);
    }

    private IEnumerator<Wait> EndInTime()
    {
        yield return Wait.Real(TimeToSee);
        sight.Alpha = 1;
        yield return Wait.Real(LongestTime - TimeToSee);
        End(SignInResult.NoAnswer);
    }

    [Template("Prefabs/AccountChange")]
    private static GameObject Build()
    {
        var root = new GameObject("AccountChange");
        root.Stretch(-10);
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Tutorial", AboveWindows));
        var sight = root.Add<CanvasGroup>(static group => group.Alpha = 0);
        root.Backdrop();
        root.Waiting(0, 0);
        return root.Add<AccountChange>(change => change.sight = sight).GameObject;
    }
}
