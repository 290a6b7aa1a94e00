namespace Talmoria.Engine;

/// <summary>A network in which nobody can sign in.</summary>
public sealed class NoSocialNetwork : ISocialNetwork
{
    public SocialPlayer? Player => null;

    public void SignIn(Action<SocialPlayer?> done, string code = "") => done(null);

    public void MakeCode(Action<string?> done) => done(null);

    public void SignOut() { }

    public void Query(string path, Action<string?> done) => done(null);

    public void Delete(string id, Action<bool?> done) => done(null);

    public void Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done) => done([]);
}
