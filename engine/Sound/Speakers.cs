using Microsoft.Xna.Framework.Audio;

namespace Talmoria.Engine;

/// <summary>The sound device of the machine. Until it is opened, and when there is none, the game runs silently.</summary>
public static class Speakers
{
    private static readonly Dictionary<SoundTake, SoundEffect> Effects = [];

    private static bool open;

    /// <summary>Plays all sounds in place of the device, for tests.</summary>
    internal static ISoundPlayback? StandIn { get; set; }

    /// <summary>Makes the game audible; called once by the window, after the game has been started.</summary>
    public static void Open()
    {
        try
        {
            SoundEffect.Initialize();
            open = true;
        }
        catch (Exception exception) when (exception is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            Log.Warning($"no sound device, the game runs silently ({exception.Message})");
        }
    }

    internal static ISoundPlayback Play(SoundTake take, bool loop, float volume, float speed)
    {
        if (StandIn != null) return StandIn;
        if (!open) return loop ? SilentPlayback.Looped : SilentPlayback.Once;
        var effect = take.IsSong ? Task.Run(() => Load(take)) : Task.FromResult(Effect(take));
        return new SpeakerPlayback(effect, take.IsSong, loop, volume, speed);
    }

    private static SoundEffect? Effect(SoundTake take)
    {
        if (Effects.TryGetValue(take, out var effect)) return effect;
        effect = Load(take);
        if (effect != null) Effects[take] = effect;
        return effect;
    }

    private static SoundEffect? Load(SoundTake take)
    {
        try
        {
            return new SoundEffect(File.ReadAllBytes(take.Path), take.DataStart, take.DataLength, take.SampleRate, (AudioChannels)take.Channels, 0, 0);
        }
        catch (Exception exception)
        {
            Log.Error($"sound {take.Path} can't be loaded", exception);
            return null;
        }
    }

    [OnGameStart]
    private static void Reset()
    {
        open = false;
        StandIn = null;
        foreach (var effect in Effects.Values) effect.Dispose();
        Effects.Clear();
    }
}
