namespace Talmoria;

/// <summary>The other stars of the level weren't missed: they come with the next wins. Whoever knows that, or needs the key there, can play the level again from here.</summary>
public sealed class NextStarButton : Component
{
    /// <summary>Before, beginners meet something new with every level.</summary>
    private const int FirstLevel = 5;

    public Button Button { get; private set; } = null!;

    private GameObject star = null!;
    private GameObject key = null!;

    private static bool HasKey => !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    public static NextStarButton AddTo(GameObject waysOn, Action click)
    {
        var button = waysOn.WideButton("", 0, SideWay.Y, SideWay.Width, Tone.Purple, SideWay.Height, click);
        return button.GameObject.Add<NextStarButton>(next =>
        {
            next.Button = button;
            button.GameObject.Term("Result/NewChallenge", 0, SideWay.TitleY, SideWay.TitleWidth, 26, 19, Theme.TextOn(Tone.Purple));
            next.star = button.GameObject.Icon("ui/star", 0, SideWay.BroughtY, SideWay.BroughtSize, SideWay.BroughtSize).GameObject;
            next.key = button.GameObject.Icon("ui/reward/key", SideWay.BroughtSize / 2, SideWay.BroughtY, SideWay.BroughtSize, SideWay.BroughtSize).GameObject;
            next.key.Add<ZoomBtn>();
        });
    }

    /// <summary>Shows itself when the level has another star than the one that was just won.</summary>
    public void Offer(int won)
    {
        var isOffered = won < GameConstan.MostStars && !GameSetting.IsEncore
            && (HasKey || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_REPLAY) || GameData.OnGetLevel(1) > FirstLevel);
        GameObject.SetActive(isOffered);
        key.SetActive(HasKey);
        star.AnchoredPosition = new Vector2(HasKey ? -SideWay.BroughtSize / 2 : 0, SideWay.BroughtY);
    }

    /// <summary>The map leads there. Whoever goes there from here knows what it would explain about it.</summary>
    public static void Choose()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        if (HasKey) KeyRack.See();
        ManageLevel.Wanted = GameSetting.Num_Levels;
    }
}
