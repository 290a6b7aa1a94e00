namespace Talmoria.Engine;

/// <summary>The outside services that the game talks to. A game begins with the local ones; tests put others in their place.</summary>
public static class Services
{
    public static IAds Ads { get; set; } = null!;

    public static IAnalytics Analytics { get; set; } = null!;

    public static IDevice Device { get; set; } = null!;

    public static IPush Push { get; set; } = null!;

    public static IReachability Reachability { get; set; } = null!;

    public static IRemoteValues RemoteValues { get; set; } = null!;

    public static ISocialNetwork SocialNetwork { get; set; } = null!;

    public static IWeb Web { get; set; } = null!;

    [OnGameStart]
    private static void Reset()
    {
        Ads = new NoAds();
        Analytics = new NoAnalytics();
        Device = new Desktop();
        Push = new LocalPush();
        Reachability = new NetworkReachability();
        RemoteValues = new FileRemoteValues();
        SocialNetwork = new NoSocialNetwork();
        Web = new HttpWeb();
    }
}
