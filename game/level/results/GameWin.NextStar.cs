namespace Talmoria;

// The other stars of the level weren't missed: they come with the next wins. Whoever knows that, or needs the key there, can play the level again from here.
public sealed partial class GameWin
{
    /// <summary>Before, beginners meet something new with every level.</summary>
    private const int LevelOfNextStar = 5;

    private const float BroughtY = -15;
    private const float BroughtSize = 38;

    /// <summary>Leads to the next star of this level.</summary>
    public Button btnNextStar = null!;

    private GameObject nextStar = null!;
    private GameObject nextKey = null!;

    private bool HasNextStar => _levelStage < GameConstan.MostStars && !GameSetting.IsEncore;

    private bool HasKeyNext => HasNextStar && !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    private void BuildNextStar()
    {
        btnNextStar = waysOn.WideButton("", SideWayX, WaysOnY, SideWayWidth, Tone.Purple, SideWayHeight, PlayNextStar);
        var button = btnNextStar.GameObject;
        button.Term("Result/NewChallenge", 0, SideTitleY, SideTitleWidth, 26, 19, Theme.TextOn(Tone.Purple));
        nextStar = button.Icon("ui/star", 0, BroughtY, BroughtSize, BroughtSize).GameObject;
        nextKey = button.Icon("ui/reward/key", BroughtSize / 2, BroughtY, BroughtSize, BroughtSize).GameObject;
        nextKey.Add<ZoomBtn>();
    }

    private void ShowNextStar()
    {
        btnNextStar.GameObject.SetActive(HasKeyNext || HasNextStar && (GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_REPLAY) || GameData.OnGetLevel(1) > LevelOfNextStar));
        nextKey.SetActive(HasKeyNext);
        nextStar.AnchoredPosition = new Vector2(HasKeyNext ? -BroughtSize / 2 : 0, BroughtY);
    }

    // Whoever goes there from here knows what the map would explain about it.
    private void PlayNextStar()
    {
        if (isclick || isWatching) return;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        if (HasKeyNext) KeyRack.See();
        ManageLevel.Wanted = GameSetting.Num_Levels;
        btnGameWin();
    }
}
