/*
 * Keeps a hand picture on a button and switches it on and off by events. AddTo builds the hand
 * hidden; ShowHand then shows it at once in one special case, or starts DelayShowTut for new
 * players, which shows it later. DestroyHand and disabling the component hide it again.
 */
namespace Talmoria;

/// <summary>A hand that shows new players which button leads on, a moment after its popup has opened.</summary>
public sealed class HandController : Component
{
    private const int LastLevel = 6;
    private const int AlwaysAtLevel = 10;
    private const float Size = 92;
    private const float AfterDailyBonus = 1.5f;

    private GameObject panel = null!;

    private static bool IsNewPlayer => GameData.OnGetLevel(1) <= LastLevel;

    /// <summary>Lets a hand point at a button.</summary>
    public static void AddTo(GameObject button, Vector2 place)
    {
        var root = button.Area("Hint", 0, 0, 0, 0);
        root.Add<HandController>(hint =>
        {
            hint.panel = root.Picture("ui/button/tap_hand", place.X, place.Y, Size).GameObject;
            hint.panel.Name = "Hand";
            hint.panel.SetActive(false);
            hint.panel.TweenAnchoredPosition(place + new Vector2(14, -16), 0.4f).Forever(true).RealTime();
        });
    }

    protected override void OnWake()
    {
        // Listening lasts from waking to destruction, not just while enabled, so events also
        // arrive while the button is hidden.
        EventDispatcher.Instance.AddListener(EventName.ShowHand, ShowHand);
        EventDispatcher.Instance.AddListener(EventName.DestroyHand, DisableHand);
    }

    protected override void OnEnable()
    {
        // With the daily bonus present, the hand doesn't wait for an event but starts its own
        // delay.
        if (GameLoop.Find<DailyBonusController>() != null && IsNewPlayer) StartRoutine(DelayShowTut(AfterDailyBonus));
    }

    protected override void OnDisable() => panel.SetActive(false);

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.ShowHand, ShowHand);
        EventDispatcher.Instance.RemoveListener(EventName.DestroyHand, DisableHand);
    }

    private void ShowHand(EventName eventName, object? payload)
    {
        var isLesson = TutorialManage.Instance is { isTutorial: true };
        // At level 10 of world 1 the hand appears without delay and without asking ShowHandButton.
        var isSpecial = (GameSetting.IDWorldMap, GameSetting.Num_Levels) == (1, AlwaysAtLevel);
        panel.SetActive(!isLesson && isSpecial);
        // The delay in seconds comes as the payload; without a float nothing is started.
        if (!isLesson && !isSpecial && IsNewPlayer && GameObject.ActiveInHierarchy && payload is float delay) StartRoutine(DelayShowTut(delay));
    }

    private void DisableHand(EventName eventName, object? payload) => panel.SetActive(false);

    private IEnumerator<Wait> DelayShowTut(float delay)
    {
        yield return Wait.Seconds(delay);
        // A lesson may have begun during the delay, so its end is awaited, and the setting is read
        // only after that.
        yield return Wait.Until(static () => TutorialManage.Instance is not { isTutorial: true });
        panel.SetActive(GameSetting.ShowHandButton);
    }
}
