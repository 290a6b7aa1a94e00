namespace Talmoria;

/// <summary>The other stars of the level weren't missed: they come with the next wins. Whoever knows that, or needs the key there, can play the level again from here.</summary>
public sealed class NextStarButton : Component
{
    /// <summary>Before, beginners meet something new with every level.</summary>
    private const int FirstLevel = 5;

    private GameObject star = null!;
    private GameObject key = null!;

    public Button Button { get; private set; } = null!;

    private static bool HasKey => !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    public static NextStarButton AddTo(GameObject waysOn, Action goOn)
    {
        var button = waysOn.AddSideWay(Tone.Purple, Choose + goOn);
        return button.GameObject.Add<NextStarButton>(next =>
        {
            next.Button = button;
            button.AddTitle(Tone.Purple).Bind("Result/NewChallenge");
            next.star = Bring("ui/star", 0);
            next.key = Bring("ui/reward/key", SideWay.BroughtSize / 2);
            next.key.Add<ZoomBtn>();
        });

        GameObject Bring(string picture, float x) => button.GameObject.Icon(picture, x, SideWay.BroughtY, SideWay.BroughtSize, SideWay.BroughtSize).GameObject;
    }

    /// <summary>Shows itself when the level has another star than the one that was just won.</summary>
    public void Offer(int won)
    {
        GameObject.SetActive(won < GameConstan.MostStars && !GameSetting.IsEncore
            && (HasKey || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_REPLAY) || GameData.OnGetLevel(1) > FirstLevel));
        key.SetActive(HasKey);
        star.AnchoredPosition = new Vector2(HasKey ? -SideWay.BroughtSize / 2 : 0, SideWay.BroughtY);
    }

    // The map leads there. Whoever goes there from here knows what it would explain about it.
    private static void Choose()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        if (HasKey) KeyRack.See();
        ManageLevel.Wanted = GameSetting.Num_Levels;
    }
}
