namespace Talmoria.Engine;

/// <summary>A network in which nobody can sign in.</summary>
public sealed class NoSocialNetwork : ISocialNetwork
{
    public SocialPlayer? Player => null;

    public IReadOnlyList<SocialPlayer> Known => [];

    public void SignIn(Action<SignInResult, SocialPlayer?> done, string code = "", string? id = null) => done(SignInResult.Refused, null);

    public void MakeCode(Action<string?> done) => done(null);

    public void SignOut() { }

    public void Query(string path, Action<string?> done) => done(null);

    public void Delete(string id, Action<bool?> done) => done(null);

    public void Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done) => done([]);
}
