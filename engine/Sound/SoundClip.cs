namespace Talmoria.Engine;

/// <summary>A sound by name. Sounds that are heard again and again have several takes that differ a little.</summary>
public sealed class SoundClip
{
    // A tenth of a semitone: bells with several takes must stay in tune with the music.
    private const float PitchVariation = .006f;
    private const float LoudnessVariation = 1;

    private readonly SoundTake[] takes;

    internal SoundClip(string name, SoundTake[] takes)
    {
        Name = name;
        this.takes = takes;
    }

    /// <summary>The name without folder and ending.</summary>
    public string Name { get; }

    /// <summary>Seconds from beginning to end.</summary>
    public float Length => takes[0].Length;

    internal SoundTake FirstTake => takes[0];

    /// <summary>A take for one playing. Only sounds with several takes vary in pitch: the others are tuned to the music.</summary>
    internal (SoundTake Take, float Pitch, float Gain) Choose()
    {
        if (takes.Length == 1) return (takes[0], 1, 1);
        var take = takes[Chance.Range(0, takes.Length)];
        var pitch = 1 + Chance.Range(-PitchVariation, PitchVariation);
        return (take, pitch, Mixer.ToGain(Chance.Range(-LoudnessVariation, 0)));
    }
}
