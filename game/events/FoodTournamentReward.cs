namespace Talmoria;

/// <summary>The chest of a place in the tournament.</summary>
public sealed class FoodTournamentReward : BoxReward2020
{
    public override NamePopups GetNamePopup() => NamePopups.WelcomeBack;

    public override int GetPriority() => 1;

    [Template("Prefabs/FoodTournamentReward")]
    private static GameObject Build() => Build<FoodTournamentReward>(EventSign.Tournament);
}
