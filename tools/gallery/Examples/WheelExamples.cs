namespace Talmoria.Gallery;

/// <summary>The lucky wheel in the course of a day.</summary>
internal static class WheelExamples
{
    [Example(typeof(SpinWheel), "A video brings the next spin")]
    private static void Video(GameObject wheel)
    {
        StoredSettings.SetText(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        wheel.SetActive(true);
    }

    [Example(typeof(SpinWheel), "A pause")]
    private static void Pause(GameObject wheel)
    {
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        StoredSettings.SetInt(PlayerPrefKey.ADS_SPIN, 1);
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN_ADS, 1);
        StoredSettings.SetText(PlayerPrefKey.TIME_SPIN_WATCH_ADS, GameSetting.ConvertTimeToString(Clock.UtcNow));
        Video(wheel);
    }

    [Example(typeof(SpinWheel), "Spinning")]
    private static void Spinning(GameObject wheel)
    {
        wheel.SetActive(true);
        wheel.Get<SpinWheel>()!.ClickSpin();
    }
}
