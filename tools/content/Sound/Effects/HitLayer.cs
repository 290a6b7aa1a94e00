namespace Talmoria.ContentTool.Sound;

/// <summary>One thing knocks on another: "hit wood f=600 d=.1 hard=1".</summary>
internal static class HitLayer
{
    public static void Play(LayerPlay play)
    {
        var chance = play.Chance;
        var material = Material.Find(play.Layer.Type);
        var frequency = play.Number("f", 800) * play.Transposition * play.Detune;
        var decay = play.Number("d", .1);
        var hardness = play.Number("hard", 1);
        var sound = play.Canvas.Workspace.Take(Units.Samples(decay * 1.2) + 600);
        for (var i = 0; i < material.Tones.Length; i++)
        {
            var tone = material.Tones[i];
            var pitch = frequency * tone.Ratio * chance.Between(.994, 1.006);
            var gain = tone.Gain * chance.Between(.8, 1.15) * (i == 0 ? 1 : Math.Min(1.3, hardness)) * .4;
            Strike.Ring(sound, pitch, gain, decay * tone.Ring);
        }
        if (hardness > 0) Strike.Burst(sound, material.Click * hardness * .5, .0005, .012, FilterShape.BandPass(Math.Min(frequency * 2.6, 7000), .9), chance);
        Samples.FadeIn(sound, 10);
        play.Add(sound);
    }
}
