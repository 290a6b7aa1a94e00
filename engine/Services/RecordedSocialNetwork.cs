namespace Talmoria.Engine;

/// <summary>A network for tests, in which one given player signs in.</summary>
public sealed class RecordedSocialNetwork : ISocialNetwork
{
    /// <summary>Who will sign in; null for a player who changes their mind.</summary>
    public SocialPlayer? Next { get; set; }

    public SocialPlayer? Player { get; private set; }

    public IReadOnlyList<SocialPlayer> Known { get; set; } = [];

    public void SignIn(Action<SignInResult, SocialPlayer?> done, string code = "", string? id = null) =>
        done(Next == null ? SignInResult.Refused : SignInResult.Done, Player = Next);

    public void MakeCode(Action<string?> done) => done(Player == null ? null : "ABCD2345");

    /// <summary>What the network answers to a path.</summary>
    public Dictionary<string, string> Answers { get; } = [];

    /// <summary>Whom the player has asked, and what.</summary>
    public List<(string Recipient, string Data)> Asked { get; } = [];

    public List<string> Deleted { get; } = [];

    public void SignOut() => Player = null;

    public void Query(string path, Action<string?> done) => done(Answers.GetValueOrDefault(path));

    public void Delete(string id, Action<bool?> done)
    {
        Deleted.Add(id);
        done(true);
    }

    public void Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done)
    {
        Asked.AddRange(recipients.Select(recipient => (recipient, data)));
        done([.. recipients]);
    }
}
