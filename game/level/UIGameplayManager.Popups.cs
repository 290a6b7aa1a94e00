namespace Talmoria;

// The popups of a level. Most of them are made once and come back when they are needed again.
public sealed partial class UIGameplayManager
{
    /// <summary>So soon after a window has opened, a tap was still meant for the kitchen below it.</summary>
    internal const float TimeToNotice = 0.6f;

    /// <summary>The pause panel, which stands in the scene from the beginning.</summary>
    public GameObject? _uiGamePause;

    /// <summary>The bubble that is shown now.</summary>
    public GameObject? ObjectInit;

    private readonly Dictionary<string, GameObject> kept = [];

    public void onShowNMC() => Interrupt(Take<NeedBuyCus>());

    public void onShowNMT() => Interrupt(Take<NeedBuyTimes>());

    /// <summary>Offers the second chance; without a broken rule the offer keeps what it told before.</summary>
    public void onShowChance(LEVEL_TYPE type)
    {
        AudioManage.instance.PalySoundOpen2nd();
        var offer = Take<UIChanceHandle>();
        if (type != LEVEL_TYPE.NONE) offer.OnSetContent(type);
        Interrupt(offer);
    }

    public void onShowGamewin() => Show<GameWin>();

    public void onShowGameLose() => Show<GameLost>();

    public void onShowMegaPack() => Show<IAPManagerMegaPack>();

    /// <summary>Offers to close a round that is won.</summary>
    public void onShowFinish() => Show<FinishNow>();

    public void onShowWarningPause() => Warn(PopupPause.LeavePath);

    public void onShowWarningLose() => Warn(PopupPause.ReplayPath);

    public void initPopupWin() => Show<GameWin>();

    /// <summary>Tells that the level is lost, each time anew.</summary>
    public void onShowLevelFail() => Interrupt(Templates.Create<LevelFailed>(_canvasScaler));

    public void onShowGamePause() => _uiGamePause?.SetActive(true);

    /// <summary>A small bubble beside a control; there is only one at a time.</summary>
    public void initPopUpWarning(int idType, GameObject obj, string content, Vector2 endPos)
    {
        if (Alive(ObjectInit)) ObjectInit.Get<UIWarningHandle>()!.Hide();
        var bubble = Templates.Create<UIWarningHandle>(obj);
        ObjectInit = bubble.GameObject;
        ObjectInit.SetActive(true);
        bubble.ShowWarning(idType, obj, content, endPos, 1);
    }

    // What opens by itself while the player cooks.
    private void Interrupt(Component window)
    {
        TopBar.instance?.PutRuleAway();
        window.GameObject.SetActive(true);
        var cover = _canvasScaler.Area("Cover", 0, 0, 0, 0);
        cover.Stretch();
        cover.Add<PressArea>();
        cover.TweenWait(TimeToNotice).RealTime().OnDone(cover.Destroy);
    }

    private void Show<T>() where T : Component => Take<T>().GameObject.SetActive(true);

    private void Warn(string path)
    {
        var warning = Take(path);
        warning.SetActive(true);
        warning.Get<PopupPause>()!.ShowWarning();
    }

    private T Take<T>() where T : Component => Take(Templates.PathOf(typeof(T))).Get<T>()!;

    private GameObject Take(string path) => kept.TryGetValue(path, out var known) && Alive(known) ? known : kept[path] = Templates.Create(path, _canvasScaler)!;
}
