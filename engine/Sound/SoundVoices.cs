namespace Talmoria.Engine;

/// <summary>Everything that plays at the moment.</summary>
internal static class SoundVoices
{
    private static readonly List<SoundVoice> Voices = [];

    public static void Add(SoundVoice voice)
    {
        Voices.Add(voice);
        voice.Step(0, GameLoop.IsSilent);
    }

    public static bool IsPlaying(SoundSource source)
    {
        foreach (var voice in Voices)
        {
            if (ReferenceEquals(voice.Source, source) && voice.IsPlaying) return true;
        }
        return false;
    }

    public static bool IsBeginning(SoundSource source, SoundClip clip)
    {
        foreach (var voice in Voices)
        {
            if (ReferenceEquals(voice.Source, source) && ReferenceEquals(voice.Clip, clip) && voice is { IsClip: false, IsBeginning: true }) return true;
        }
        return false;
    }

    public static void StopClip(SoundSource source)
    {
        foreach (var voice in Voices)
        {
            if (ReferenceEquals(voice.Source, source) && voice.IsClip) voice.Stop();
        }
    }

    public static void Stop(SoundSource source)
    {
        foreach (var voice in Voices)
        {
            if (ReferenceEquals(voice.Source, source)) voice.Stop();
        }
    }

    public static void Pause(SoundSource source, bool pause)
    {
        foreach (var voice in Voices)
        {
            if (ReferenceEquals(voice.Source, source)) voice.Pause(pause);
        }
    }

    [OnGameStart]
    private static void Reset() => Voices.Clear();

    /// <summary>Holds everything until the next frame, however long that takes to come.</summary>
    public static void Hold() => Step(0, true);

    public static void Step() => Step(Clock.HeardDelta, GameLoop.IsSilent);

    private static void Step(float seconds, bool halted)
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            if (!Voices[i].Step(seconds, halted)) Voices.RemoveAt(i);
        }
    }
}
