namespace Talmoria.Engine;

/// <summary>A network where players have an account.</summary>
public interface ISocialNetwork
{
    /// <summary>The player who is signed in.</summary>
    SocialPlayer? Player { get; }

    /// <summary>Lets the player sign in; reports null when they don't.</summary>
    void SignIn(Action<SocialPlayer?> done);

    void SignOut();
}
