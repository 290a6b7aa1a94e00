using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Talmoria.Engine;

/// <summary>The sound device of the machine. Until it is opened, and when there is none, the game runs silently.</summary>
public static class Speakers
{
    private static readonly Dictionary<SoundTake, Task<SoundEffect?>> Effects = [];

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
        SpeakerPlayback playback = take.IsSong ? new SongPlayback(take, loop) : new EffectPlayback(Effect(take), loop);
        playback.Change(volume, speed);
        return playback;
    }

    private static Task<SoundEffect?> Effect(SoundTake take)
    {
        if (!Effects.TryGetValue(take, out var effect)) Effects[take] = effect = Task.Run(() => Decode(take));
        return effect;
    }

    private static SoundEffect? Decode(SoundTake take)
    {
        try
        {
            var samples = new byte[take.Samples * take.Channels * sizeof(short)];
            new SoundReader(take, false).Read(MemoryMarshal.Cast<byte, short>(samples.AsSpan()));
            return new SoundEffect(samples, SoundTake.SampleRate, (AudioChannels)take.Channels);
        }
        catch (Exception exception)
        {
            Log.Error($"sound {take.Path} can't be read", exception);
            return null;
        }
    }

    [OnGameStart]
    private static void Reset()
    {
        open = false;
        StandIn = null;
        foreach (var effect in Effects.Values) effect.ContinueWith(static decoded => decoded.Result?.Dispose(), TaskScheduler.Default);
        Effects.Clear();
    }
}
