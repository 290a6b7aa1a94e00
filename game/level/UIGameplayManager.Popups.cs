namespace Talmoria;

// The popups of a level. Most of them are made once and come back when they are needed again.
public sealed partial class UIGameplayManager
{
    /// <summary>The pause panel, which stands in the scene from the beginning.</summary>
    public GameObject? _uiGamePause;

    /// <summary>The bubble that is shown now.</summary>
    public GameObject? ObjectInit;

    /// <summary>Asks the player for a rating.</summary>
    public const string RatePath = "UI/Gameplay/Rate";

    private readonly Dictionary<string, GameObject> kept = [];

    public void onShowNMC() => Show("UI/Gameplay/NeedBuyCus");

    public void onShowNMT() => Show("UI/Gameplay/NeedBuyTime");

    /// <summary>Offers the second chance; without a broken rule the offer keeps what it told before.</summary>
    public void onShowChance(LEVEL_TYPE type)
    {
        AudioManage.instance.PalySoundOpen2nd();
        var offer = Take("UI/Gameplay/UIChance");
        if (type != LEVEL_TYPE.NONE) offer?.Get<UIChanceHandle>()?.OnSetContent(type);
        offer?.SetActive(true);
    }

    public void onShowGamewin() => Show("UI/Gameplay/GameWin");

    public void onShowGameLose() => Show("UI/Gameplay/GameLose");

    public void onShowRate() => Show(RatePath);

    public void onShowMegaPack() => Show("UI/Gameplay/MegaPack");

    public void onShowWarningPause() => Warn("UI/Gameplay/WarningPause");

    public void onShowWarningLose() => Warn("UI/Gameplay/WarningReply");

    public void initPopupWin() => Show("UI/Gameplay/Win");

    /// <summary>Tells that the level is lost, each time anew.</summary>
    public void onShowLevelFail() => Templates.Create("Prefab/LevelFailed", _canvasScaler)?.SetActive(true);

    public void onShowGamePause() => _uiGamePause?.SetActive(true);

    /// <summary>A small bubble beside a control; there is only one at a time.</summary>
    public void initPopUpWarning(int idType, GameObject obj, string content, Vector2 endPos)
    {
        if (Alive(ObjectInit) || Templates.Create("Prefabs/UIWarning", obj) is not { } bubble) return;
        ObjectInit = bubble;
        bubble.SetActive(true);
        bubble.Get<UIWarningHandle>()!.ShowWarning(idType, obj, content, endPos, 1);
    }

    private void Show(string path) => Take(path)?.SetActive(true);

    private void Warn(string path)
    {
        Show(path);
        Take(path)?.Get<PopupPause>()?.ShowWarning();
    }

    private GameObject? Take(string path)
    {
        if (kept.TryGetValue(path, out var known) && Alive(known)) return known;
        if (Templates.Create(path, _canvasScaler) is not { } made) return null;
        return kept[path] = made;
    }
}
