namespace Talmoria.Engine;

/// <summary>A network for tests, in which one given player signs in.</summary>
public sealed class RecordedSocialNetwork : ISocialNetwork
{
    /// <summary>Who will sign in; null for a player who changes their mind.</summary>
    public SocialPlayer? Next { get; set; }

    public SocialPlayer? Player { get; private set; }

    public void SignIn(Action<SocialPlayer?> done) => done(Player = Next);

    public void SignOut() => Player = null;
}
