namespace Talmoria.Engine.Tests;

public sealed class SoundSourceTests : IClassFixture<SoundFixture>
{
    private const double Frame = 1 / 64.0;

    private readonly SteppedTime time = new(new DateTime(2030, 1, 1));
    private readonly SoundSource source;

    public SoundSourceTests(SoundFixture sounds)
    {
        GameLoop.Start(time);
        Sounds.Folder = sounds.Sounds;
        source = Scenes.Current.Add("source").Add<SoundSource>();
    }

    [Theory]
    [InlineData(1, 0, .5)]
    [InlineData(2, 0, .25)]
    [InlineData(1, .3f, .8)]
    public void ClipLastsAsLongAsItIsWithoutADevice(float pitch, float delay, double seconds)
    {
        source.Clip = Sounds.Get("Sounds/tone");
        source.Pitch = pitch;
        source.Mute = true;
        source.PlayDelayed(delay);
        Assert.Equal(.5f, source.Clip!.Length, .001f);
        Assert.Equal(seconds, PlayToEnd(), .05);
    }

    [Fact]
    public void LoopEndsWhenItIsStoppedOrNoLoopAnyMore()
    {
        source.Clip = Sounds.Get("hum");
        source.Loop = true;
        source.Play();
        Step(2.25);
        Assert.True(source.IsPlaying);
        source.Loop = false;
        Assert.Equal(.75, PlayToEnd(), .05);

        source.Loop = true;
        source.Play();
        source.Stop();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void PausedAndHaltedSoundsStandStill()
    {
        source.PlayOneShot(Sounds.Get("tone"));
        Step(.25);
        source.Pause();
        Step(1);
        source.Resume();
        GameLoop.HaltedBy = new GameObject("Card");
        Step(1);
        GameLoop.HaltedBy = null;
        Assert.Equal(.25, PlayToEnd(), .05);
    }

    [Fact]
    public void NothingSoundsWhileTheGameIsInTheBackground()
    {
        var heard = new RecordedPlayback();
        Speakers.StandIn = heard;
        source.Clip = Sounds.Get("hum");
        source.Loop = true;
        source.Play();
        Step(.25);
        GameLoop.Pause(true);
        // What loads runs frames there, too.
        Step(Frame);
        Assert.True(heard.IsHeld);
        GameLoop.Pause(false);
        Step(Frame);
        Assert.False(heard.IsHeld);
    }

    [Fact]
    public void TheSameSoundAtTheSameMomentIsHeardOnce()
    {
        var heard = new RecordedPlayback();
        Speakers.StandIn = heard;
        source.PlayOneShot(Sounds.Get("tone"));
        source.PlayOneShot(Sounds.Get("tone"));
        source.PlayOneShot(Sounds.Get("hum"));
        Step(.1);
        source.PlayOneShot(Sounds.Get("tone"));
        source.Stop();
        Step(.1);
        Assert.Equal(3, heard.Ended);
    }

    [Fact]
    public void HiddenSourceIsSilent()
    {
        source.PlayOneShot(Sounds.Get("tone"));
        source.GameObject.SetActive(false);
        Assert.False(source.IsPlaying);
        source.PlayOneShot(Sounds.Get("tone"));
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void MissingSoundIsToldOnceAndPlaysNothing()
    {
        var told = 0;
        Log.Written = line => told += line.Contains("\"nothing\"") ? 1 : 0;
        source.PlayOneShot(Sounds.Get("nothing"));
        Assert.Null(Sounds.Get("nothing"));
        Log.Written = null;
        Assert.Equal(1, told);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(-20, 1, .1)]
    [InlineData(-20, .5f, .05)]
    [InlineData(-80, 1, 0)]
    public void LevelsAreDecibels(float decibels, float master, double gain)
    {
        Mixer.SetFloat(Mixer.Music, decibels);
        Mixer.MasterVolume = master;
        Assert.Equal(decibels, Mixer.GetFloat("MusicVol"));
        Assert.Equal(gain, Mixer.Gain(Mixer.Music), .0001);
        Assert.Equal(master, Mixer.Gain(Mixer.Sound), .0001);
    }

    private double PlayToEnd()
    {
        var start = time.RealTime;
        while (source.IsPlaying && time.RealTime < start + 10) Step(Frame);
        return time.RealTime - start;
    }

    private void Step(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += Frame)
        {
            time.Advance(Frame);
            GameLoop.Step();
        }
    }

    private sealed class RecordedPlayback : ISoundPlayback
    {
        public bool IsHeld { get; private set; }

        public int Ended { get; private set; }

        public bool Loops => true;

        public void Change(float volume, float speed) { }

        public void Hold(bool hold) => IsHeld = hold;

        public void End() => Ended++;
    }
}
