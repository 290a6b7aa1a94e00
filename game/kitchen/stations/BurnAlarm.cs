namespace Talmoria;

/// <summary>
/// Tells from the corner of an eye that the food of a station is about to burn: it browns and steams, the station trembles,
/// and a sign beats on its dial, first yellow, then red.
/// </summary>
public sealed class BurnAlarm : Component
{
    private const float SignSize = 1.1f;
    private const float SteamSize = 0.7f;
    private const float TrembleAngle = 1.8f;
    private const float TrembleSpeed = 42;
    private const float BeatSpeed = 6;

    /// <summary>Food that can still be saved stays brown; only what is lost is black.</summary>
    private static readonly Color Browned = new(0.82f, 0.62f, 0.48f);

    private ClockBase station = null!;
    private GameObject place = null!;
    private Image sign = null!;
    private Effect steam = null!;
    private bool isOn;

    /// <summary>What darkens while the alarm is on.</summary>
    private Rig[] figures = [];
    private Image[] pictures = [];

    /// <summary>Gives a station its alarm.</summary>
    public static void AddTo(ClockBase station) => station.GameObject.Add<BurnAlarm>(alarm =>
    {
        var dial = station.GameObject;
        var place = alarm.place = dial.Parent!;
        alarm.station = station;
        alarm.steam = place.Area("AlarmSteam", 0, 0, 0, 0).Add<Effect>(static steam => (steam.DataName, steam.PlaysOnEnable) = ("steam", false));
        alarm.steam.GameObject.LocalScale = new Vector2(SteamSize);
        alarm.sign = dial.Icon("kitchen/dial/warning", 0, 0, dial.Size.X * SignSize, dial.Size.Y * SignSize);
        alarm.sign.GameObject.SetActive(false);
    });

    protected override void OnFrame()
    {
        var danger = station.Danger;
        if (danger > 0 != isOn) Switch(danger > 0);
        if (isOn) Show(danger);
    }

    protected override void OnDisable()
    {
        if (isOn) Switch(false);
    }

    private void Switch(bool on)
    {
        isOn = on;
        if (on) (figures, pictures) = ([.. place.GetAll<Rig>()], [.. station.item?.GetAll<Image>() ?? []]);
        sign.GameObject.SetActive(on);
        if (on) steam.Play();
        else steam.Stop();
        place.LocalRotation = 0;
        Dye(Color.White);
    }

    private void Show(float danger)
    {
        var beat = MathF.Abs(MathF.Sin(station.time * BeatSpeed));
        sign.PictureName = danger < 0.5f ? "kitchen/dial/warning" : "kitchen/dial/warning_fire";
        sign.GameObject.LocalScale = new Vector2(0.85f + 0.3f * beat);
        steam.Color = Color.White.WithAlpha(0.4f + 0.6f * danger);
        place.LocalRotation = TrembleAngle * danger * MathF.Sin(station.time * TrembleSpeed);
        Dye(Color.Lerp(Color.White, Browned, danger));
    }

    private void Dye(Color color)
    {
        foreach (var figure in figures) figure.Dye = color;
        foreach (var picture in pictures) picture.Color = color.WithAlpha(picture.Alpha);
    }
}
