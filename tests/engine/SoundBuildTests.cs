namespace Talmoria.Engine.Tests;

public sealed class SoundBuildTests(SoundFixture sounds) : IClassFixture<SoundFixture>
{
    private const int SampleRate = 48000;

    [Theory]
    [InlineData("tone", .5, 1000)]
    [InlineData("hum", 1, 98)]
    [InlineData("tune", 4, 880)]
    public void ScoreSoundsAsWritten(string name, double seconds, double frequency)
    {
        var samples = Samples(name);
        Assert.Equal(seconds, samples.Length / (double)SampleRate, .001);
        Assert.True(Strength(samples, frequency) > 10 * Strength(samples, frequency * 1.03));
        Assert.True(Strength(samples, frequency) > 10 * Strength(samples, frequency * .97));
    }

    [Fact]
    public void LevelIsTheLoudnessForTheEar()
    {
        // At 1000 Hz the ear's filter changes nothing, and both ears hear the same.
        var power = Samples("tone")[(SampleRate / 20)..(SampleRate * 9 / 20)].Average(sample => sample * sample);
        Assert.Equal(-20, 10 * Math.Log10(2 * power), .3);
    }

    [Theory]
    [InlineData("hum")]
    [InlineData("tune")]
    public void LoopRunsIntoItsBeginningWithoutAStep(string name)
    {
        var take = SoundTake.Open(Path.Combine(sounds.Sounds, name + ".sound"));
        var round = take.Samples * take.Channels;
        var samples = new short[2 * round];
        Assert.Equal(samples.Length, new SoundReader(take, true).Read(samples));
        Assert.InRange(StepAt(round), 0, Enumerable.Range(take.Channels, round - take.Channels).Max(StepAt));

        int StepAt(int place) => Math.Abs(samples[place] - samples[place - take.Channels]);
    }

    [Theory]
    [InlineData("bad.sfx", "level -20\nhit gold", "bad.sfx(2): error: nothing is made of \"gold\"")]
    [InlineData("bad.sfx", "tone f=high", "bad.sfx(1): error: \"high\" is not a number")]
    [InlineData("bad.song", "form A\npart mel marimba\n[A]\nchords C | C\nmel = c8 | c7", "bad.song(5): error: bar 2 lasts 7 of 8 eighths")]
    [InlineData("bad.song", "form A B\n[A]\nchords C", "bad.song(1): error: there is no section \"B\"")]
    public void BrokenScoreIsToldWithItsLine(string name, string score, string fault)
    {
        sounds.Write(name, score);
        Assert.Equal(1, sounds.Build());
        sounds.Delete(name);
        Assert.EndsWith(fault, Assert.Single(sounds.Said));
    }

    [Fact]
    public void OnlyWhatChangedIsRenderedAgain()
    {
        sounds.Write("new.sfx", "len .1\nhit tin");
        Assert.Equal(0, sounds.Build());
        Assert.Single(sounds.Said);
        var path = Path.Combine(sounds.Sounds, "new.sound");
        Assert.True(File.Exists(path));

        sounds.Delete("new.sfx");
        Assert.Equal(0, sounds.Build());
        Assert.Empty(sounds.Said);
        Assert.False(File.Exists(path));
        Assert.True(File.Exists(Path.Combine(sounds.Sounds, "tap~3.sound")));
    }

    /// <summary>The left channel.</summary>
    private double[] Samples(string name)
    {
        var take = SoundTake.Open(Path.Combine(sounds.Sounds, name + ".sound"));
        var samples = new short[take.Samples * take.Channels];
        Assert.Equal(samples.Length, new SoundReader(take, false).Read(samples));
        return [.. Enumerable.Range(0, take.Samples).Select(i => samples[i * take.Channels] / 32768.0)];
    }

    private static double Strength(double[] samples, double frequency)
    {
        var (real, imaginary) = (0.0, 0.0);
        for (var i = 0; i < samples.Length; i++)
        {
            var (sin, cos) = Math.SinCos(2 * Math.PI * frequency * i / SampleRate);
            real += samples[i] * cos;
            imaginary += samples[i] * sin;
        }
        return Math.Sqrt(real * real + imaginary * imaginary);
    }
}
