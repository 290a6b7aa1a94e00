namespace Talmoria.Engine;

/// <summary>A network in which nobody can sign in.</summary>
public sealed class NoSocialNetwork : ISocialNetwork
{
    public SocialPlayer? Player => null;

    public void SignIn(Action<SocialPlayer?> done) => done(null);

    public void SignOut() { }
}
