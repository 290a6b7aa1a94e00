using System.Runtime.CompilerServices;

namespace Talmoria;

/// <summary>What a season remembers of a level, for each star anew: whether it was begun, and how that went.</summary>
public sealed class SeasonLevel(DataSeasonPass season, string key)
{
    private const string Done = "OK";

    /// <summary>The level was begun in this season.</summary>
    public bool SSP_FIRST_PLAY_LEVEL
    {
        get => Has();
        set => Note(value);
    }

    public bool SSP_WIN_FIRST
    {
        get => Has();
        set => Note(value);
    }

    public bool SSP_LOSE_FIRST
    {
        get => Has();
        set => Note(value);
    }

    /// <summary>The level was begun a second time.</summary>
    public bool SSP_SECOND_PLAYER_LEVEL
    {
        get => Has();
        set => Note(value);
    }

    public bool SSP_WIN_SECOND
    {
        get => Has();
        set => Note(value);
    }

    public bool SSP_LOSE_SECOND
    {
        get => Has();
        set => Note(value);
    }

    /// <summary>The second play has had its result.</summary>
    public bool HasSecondResult => SSP_WIN_SECOND || SSP_LOSE_SECOND;

    /// <summary>Lets the level count as if it had never been played.</summary>
    public void Forget()
    {
        SSP_FIRST_PLAY_LEVEL = SSP_WIN_FIRST = SSP_LOSE_FIRST = false;
        SSP_SECOND_PLAYER_LEVEL = SSP_WIN_SECOND = SSP_LOSE_SECOND = false;
    }

    private bool Has([CallerMemberName] string mark = "") => season.GetString(mark + key) == Done;

    private void Note(bool isSet, [CallerMemberName] string mark = "") => season.SetString(mark + key, isSet ? Done : "");
}
