namespace Talmoria;

/// <summary>How an event is known again wherever it is met: by its sign, its name and its colour.</summary>
public sealed record EventSign(string Picture, string Title, Tone Tone)
{
    public static readonly EventSign SeasonPass = new("ui/button/season_pass", "SeasonPass/Title", Tone.Purple);
    public static readonly EventSign BonusPass = new("ui/button/bonus_pass", "BonusPass/Title", Tone.Blue);
    public static readonly EventSign Tournament = new("ui/button/tournament", "FoodTournament/Title", Tone.Red);
    public static readonly EventSign FoodFest = new("ui/button/food_fest", "FoodFest/Title", Tone.Orange);

    /// <summary>A tag in the colour of the event.</summary>
    public string Tag => $"ui/panel/tag_{Theme.NameOf(Tone)}";
}
