using System.Globalization;

namespace Talmoria;

// The other stars of the level weren't missed: they come with the next wins. So they only arrive after the new one, each with its own goal and what it brings.
public sealed partial class GameWin
{
    private const int LastLevelWithHint = 3;
    private const float WayHeight = 62;
    private const float WayScale = 0.64f;
    private const float TicketBesideHint = -212;
    private const float TimeForNewStar = 0.9f;
    private const float StepTime = 0.18f;

    /// <summary>Leads to the next star of this level when that brings its key.</summary>
    public Button btnNextStar = null!;

    private GameObject way = null!;
    private StarSteps steps = null!;
    private Label wayText = null!;

    private bool HasNextStars => _levelStage < GameConstan.MostStars && !GameSetting.IsEncore;

    private bool HasKeyNext => HasNextStars && !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    private string? WayHint =>
        HasKeyNext ? Localization.Translate("Tut/Replay_0")
        : KeyLock.WaitsForKeys ? Tutkey.MissingText(KeyLock.MissingKeys)
        : GameSetting.Num_Levels <= LastLevelWithHint && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_REPLAY) ? Localization.Translate("Tus76")
        : null;

    private void BuildNextStars()
    {
        way = panelBack.GameObject.Area("Way", 0, -99, 0, 0);
        steps = StarSteps.Create(way, 0, 0);
        steps.GameObject.LocalScale = new Vector2(WayScale);
        foreach (var key in steps.Keys) key.Add<ZoomBtn>();
        wayText = way.Text("", 66, 0, 410, WayHeight - 6, 21);
    }

    // The board grows by the row that it needs.
    private void ShowNextStars()
    {
        way.SetActive(HasNextStars);
        btnNextStar.GameObject.SetActive(HasKeyNext);
        var room = HasNextStars ? WayHeight : 0;
        paper.Size = new Vector2(BoardWidth, BoardHeight + room);
        paper.AnchoredPosition = new Vector2(0, -room / 2);
        waysOn.AnchoredPosition = new Vector2(0, -room);
        if (!HasNextStars) return;
        var hint = WayHint;
        steps.Show(_levelStage, isOnlyNext: hint != null);
        wayText.Text = hint ?? "";
        steps.GameObject.AnchoredPosition = new Vector2(hint != null ? TicketBesideHint : 0, 0);
        btnNextStar.LabelOf().Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), LostLevel.Number(GameSetting.Num_Levels, _levelStage + 1));
    }

    private IEnumerator<Wait> LetNextStarsCome()
    {
        way.LocalScale = Vector2.Zero;
        foreach (var ticket in steps.Tickets) ticket.LocalScale = Vector2.Zero;
        yield return Wait.Seconds(TimeForNewStar);
        way.TweenScale(1, StepTime).Ease(Ease.OutBack);
        foreach (var ticket in steps.Tickets.Where(static ticket => ticket.ActiveSelf))
        {
            yield return Wait.Seconds(StepTime);
            ticket.TweenScale(1, 2 * StepTime).Ease(Ease.OutBack);
        }
    }

    // Who goes there from here knows what the map would explain about it.
    private void PlayNextStar()
    {
        if (isclick || isWatching) return;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        KeyRack.See();
        ManageLevel.Wanted = GameSetting.Num_Levels;
        btnGameWin();
    }
}
