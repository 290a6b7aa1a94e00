namespace Talmoria;

/// <summary>A new mail to us that tells who writes, from where in the game and from which version.</summary>
public static class FeedbackMail
{
    private const string Subject = "Talmoria_Feedback.";

    /// <summary>Whether there is an address to write to; without one nobody is asked.</summary>
    public static bool IsOn => GameConstan.MailSupport.Length > 0;

    public static void Open() =>
        Services.Device.OpenLink($"mailto:{GameConstan.MailSupport}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body())}");

    private static string Body() => string.Join('\n',
        string.Concat(Enumerable.Repeat(" \n", 10)) + "Please tell us what we can improve in the game",
        new string('-', 81),
        "Please keep this user information: ",
        $"[UserID:]{DataLoginUtils.SyncUserId} -- {DataLoginUtils.SyncUserName} -- {DataLoginUtils.SyncFullName}",
        $"[User:]{GameSetting.TypeOfPredict}",
        $"[Current Level:]{(GameSetting.Num_Levels >= 1 ? GameSetting.Num_Levels : GameData.OnGetLevel(GameSetting.IDWorldMap))}",
        $"[Current World:]{GameSetting.IDWorldMap}",
        $"[Version:]{Services.Device.AppVersion}",
        "[Build code:]10101",
        $"[Platform:]{Services.Device.OperatingSystem}",
        $"[DeviceID:] {Services.Device.Id}",
        new string('-', 82) + "\n\n\n\n\n");
}
