namespace Talmoria.Engine;

/// <summary>A network where players have an account.</summary>
public interface ISocialNetwork
{
    /// <summary>The player who is signed in.</summary>
    SocialPlayer? Player { get; }

    /// <summary>Who has signed in on this machine, in the order in which they first did.</summary>
    IReadOnlyList<SocialPlayer> Known { get; }

    /// <summary>
    /// Looks who signs in: with a code the player of another device, else the known one of this id, a new one where it is empty, and the first one where there is none.
    /// </summary>
    void SignIn(Action<SignInResult, SocialPlayer?> done, string code = "", string? id = null);

    /// <summary>Asks for a code with which another device signs in to this account once; null when there is none.</summary>
    void MakeCode(Action<string?> done);

    void SignOut();

    /// <summary>Reads something of the player ("me/friends") as JSON; null when it can't be had.</summary>
    void Query(string path, Action<string?> done);

    /// <summary>Deletes a question that was answered. Reports whether it was still there; null when nobody has heard.</summary>
    void Delete(string id, Action<bool?> done);

    /// <summary>Sends a question to other players and reports whom it has reached.</summary>
    void Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done);
}
