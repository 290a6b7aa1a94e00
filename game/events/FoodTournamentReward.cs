namespace Talmoria;

/// <summary>The chest of a place in the tournament.</summary>
public sealed class FoodTournamentReward : BoxReward2020
{
    public override NamePopups GetNamePopup() => NamePopups.WelcomeBack;

    public override int GetPriority() => 1;

    [Template("Prefabs/FoodTournamentReward")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = Build<FoodTournamentReward>("FoodTournament/Title", "ui/chest/chest");
        var title = root.Find("Title")!;
        title.Picture("feature/tournament/cup", -400, 0, 96);
        title.Picture("feature/tournament/cup", 400, 0, 96);
        return root;
    }
}
