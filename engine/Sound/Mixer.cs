namespace Talmoria.Engine;

/// <summary>The loudness of everything: one level in decibels for each group of sources, and one for the whole game.</summary>
public static class Mixer
{
    /// <summary>The group of the music.</summary>
    public const string Music = "MusicVol";

    /// <summary>The group of all other sounds.</summary>
    public const string Sound = "SoundVol";

    /// <summary>The group of sounds that go on by themselves; it is never louder than all other sounds.</summary>
    public const string Ambience = "AmbienceVol";

    private const float Silence = -80;

    private static readonly Dictionary<string, float> Levels = new(StringComparer.Ordinal);

    private static float masterVolume;

    /// <summary>The loudness of the whole game, from 0 to 1.</summary>
    public static float MasterVolume
    {
        get => masterVolume;
        set => masterVolume = Math.Clamp(value, 0, 1);
    }

    /// <summary>Sets the level of a group in decibels: 0 plays as recorded, -80 is silent.</summary>
    public static void SetFloat(string name, float decibels) => Levels[name] = decibels;

    /// <summary>Lets a group play as recorded, or silences it.</summary>
    public static void Switch(string name, bool isOn) => SetFloat(name, isOn ? 0 : Silence);

    /// <summary>Whether a group plays as recorded.</summary>
    public static bool IsOn(string name) => GetFloat(name) == 0;

    /// <summary>The level of a group in decibels.</summary>
    public static float GetFloat(string name) => Levels.GetValueOrDefault(name);

    /// <summary>What the samples of a group are multiplied by.</summary>
    internal static float Gain(string group) =>
        masterVolume * ToGain(GetFloat(group)) * (group == Ambience ? ToGain(GetFloat(Sound)) : 1);

    internal static float ToGain(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);

    [OnGameStart]
    private static void Reset()
    {
        Levels.Clear();
        masterVolume = 1;
    }
}
