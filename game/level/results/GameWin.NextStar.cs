using System.Globalization;

namespace Talmoria;

// The other stars of the level weren't missed: they come with the next wins. So the next one only arrives after the new one, with its own goal and what it brings.
public sealed partial class GameWin
{
    private const float WayHeight = 62;
    private const float WayScale = 0.64f;
    private const float TicketX = -212;
    private const float TimeForNewStar = 0.9f;
    private const float GrowTime = 0.3f;

    /// <summary>Leads to the next star of this level when that brings its key.</summary>
    public Button btnNextStar = null!;

    private GameObject way = null!;
    private StarSteps steps = null!;
    private Label wayText = null!;

    private bool HasNextStar => _levelStage < GameConstan.MostStars && !GameSetting.IsEncore;

    private bool HasKeyNext => HasNextStar && !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    private string WayText =>
        HasKeyNext ? Localization.Translate("Tut/Replay_0")
        : KeyLock.WaitsForKeys ? Tutkey.MissingText(KeyLock.MissingKeys)
        : ConnectDB.RoundOf(GameSetting.IDRestaurant, GameSetting.Num_Levels, _levelStage + 1) is { } next ? string.Format(CultureInfo.InvariantCulture, Localization.Translate("Result/NextStar"), GoalLine.TextOf(next))
        : "";

    private void BuildNextStar()
    {
        way = panelBack.GameObject.Area("Way", 0, -99, 0, 0);
        steps = StarSteps.Create(way, TicketX, 0);
        steps.GameObject.LocalScale = new Vector2(WayScale);
        foreach (var key in steps.Keys) key.Add<ZoomBtn>();
        wayText = way.Text("", 66, 0, 410, WayHeight - 6, 21);
    }

    // The board grows by the row that it needs.
    private void ShowNextStar()
    {
        way.SetActive(HasNextStar);
        btnNextStar.GameObject.SetActive(HasKeyNext);
        var room = HasNextStar ? WayHeight : 0;
        paper.Size = new Vector2(BoardWidth, BoardHeight + room);
        paper.AnchoredPosition = new Vector2(0, -room / 2);
        waysOn.AnchoredPosition = new Vector2(0, -room);
        if (!HasNextStar) return;
        steps.ShowNext(_levelStage);
        wayText.Text = WayText;
        btnNextStar.LabelOf().Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), LostLevel.Number(GameSetting.Num_Levels, _levelStage + 1));
    }

    private void LetNextStarCome()
    {
        way.LocalScale = Vector2.Zero;
        way.TweenScale(1, GrowTime).Ease(Ease.OutBack).Delay(TimeForNewStar);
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
