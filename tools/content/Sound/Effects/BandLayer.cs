namespace Talmoria.ContentTool.Sound;

/// <summary>An instrument of the band plays some notes: "play marimba G5 B5+D6 . G6 step=.08 dur=.3 vel=.7"; a drum plays x and l.</summary>
internal static class BandLayer
{
    private const double LowDrum = .5;
    private const double HighDrum = 2;

    public static void Play(LayerPlay play)
    {
        var instrument = Band.Find(play.Layer.Type);
        var step = play.Number("step", .1);
        var duration = play.Number("dur", .25);
        var velocity = play.Number("vel", .75);
        var louder = play.Number("dvel", 0);
        var delay = 0.0;
        var place = 0;
        foreach (var notes in play.Layer.Words.Skip(1))
        {
            foreach (var name in notes == "." ? [] : notes.Split('+'))
            {
                var frequency = instrument.Kind == InstrumentKind.Drum ? Drum(name) : Units.Hertz(Scale.Key(name)) * play.Transposition;
                var seed = RandomStream.Seed(play.Canvas.Effect.Name + name) + (ulong)(place + 97 * play.Repetition + 7919 * play.Canvas.Take);
                var note = new Note(frequency, duration, Math.Clamp(velocity + louder * place, .05, 1), 0, new RandomStream(seed));
                var sound = instrument.Play(note, play.Canvas.Workspace);
                foreach (var shape in instrument.Body) new Filter(shape).Run(sound);
                play.Add(sound, delay);
            }
            delay += step;
            place++;
        }
    }

    private static double Drum(string name) => name switch
    {
        "l" or "L" => LowDrum,
        "x" or "X" => HighDrum,
        _ => throw new FormatException($"a drum can't play \"{name}\""),
    };
}
