namespace Talmoria.ContentTool.Sound;

/// <summary>Turns an arrangement into a loop without a seam: what rings beyond the end sounds at the beginning.</summary>
internal static class SongRenderer
{
    private const double SongLoudness = -20;
    private const double RoomSeconds = .75;

    public static StereoSound Render(Arrangement song)
    {
        var length = (int)Math.Round(song.Seconds * Units.SampleRate);
        var recordings = new StereoSound[song.Parts.Length];
        Parallel.For(0, recordings.Length, i => recordings[i] = Record(song, song.Parts[i], length));

        var mix = new StereoSound(length);
        using var intoRoom = new StereoSound(length);
        for (var i = 0; i < recordings.Length; i++)
        {
            using var recording = recordings[i];
            mix.Add(recording);
            intoRoom.Add(recording, (float)song.Parts[i].Part.Room);
        }
        using var room = Reverb.Answer(intoRoom, RoomSeconds, true);
        mix.Add(room);
        Mastering.FinishSong(mix, SongLoudness);
        return mix;
    }

    private static StereoSound Record(Arrangement song, Performance performance, int length)
    {
        var part = performance.Part;
        var recording = new StereoSound(length);
        var workspace = new Workspace();
        var seed = RandomStream.Seed(song.Name + part.Name);
        for (var i = 0; i < performance.Notes.Count; i++)
        {
            var note = performance.Notes[i];
            for (var take = 0; take < (part.IsWide ? 2 : 1); take++)
            {
                var chance = new RandomStream(seed + (ulong)(i * 2 + take + 1));
                var sound = part.Instrument.Play(new Note(note.Frequency, note.Duration, note.Velocity, note.PreviousFrequency, chance), workspace);
                var delay = take == 0 ? 0 : .009 + chance.Between(0, .006);
                AddRoundLoop(recording, sound, (long)Math.Round((note.Start + delay) * Units.SampleRate), Pan(part, take, note.Frequency));
            }
        }
        Finish(recording, part);
        return recording;
    }

    private static double Pan(SongPart part, int take, double frequency)
    {
        var pan = part.IsWide ? (take == 0 ? -.85 : .85) : Math.Sign(part.Pan) * Math.Pow(Math.Abs(part.Pan), .72);
        return Math.Clamp(pan + 12 * Math.Log2(frequency / 440) * part.Instrument.Spread, -.9, .9);
    }

    private static void AddRoundLoop(StereoSound recording, ReadOnlySpan<float> sound, long start, double pan)
    {
        var left = (float)Math.Cos((pan + 1) * Math.PI / 4);
        var right = (float)Math.Sin((pan + 1) * Math.PI / 4);
        var place = (int)((start % recording.Length + recording.Length) % recording.Length);
        while (sound.Length > 0)
        {
            var stretch = sound[..Math.Min(sound.Length, recording.Length - place)];
            Samples.Add(recording.Left[place..], stretch, left);
            Samples.Add(recording.Right[place..], stretch, right);
            sound = sound[stretch.Length..];
            place = 0;
        }
    }

    private static void Finish(StereoSound recording, SongPart part)
    {
        foreach (var shape in part.Instrument.Body) StereoFilter.Run(recording, shape, true);
        if (part.Instrument.Kind != InstrumentKind.Bass) StereoFilter.Run(recording, FilterShape.HighPass(part.Instrument.LowestFrequency), true);
        var loudness = Loudness.Whole(recording);
        if (loudness > Loudness.Nothing) recording.Multiply((float)Units.FromDecibels(SongLoudness + part.Volume - loudness));
    }
}
