namespace Talmoria.ContentTool.Sound;

/// <summary>What a struck thing is made of: frequency ratio, strength and relative ring of its first tones, and the noise of the blow.</summary>
internal sealed record Material(double Click, params (double Ratio, double Gain, double Ring)[] Tones)
{
    private static readonly Dictionary<string, Material> All = new()
    {
        ["wood"] = new(.5, (1, 1, 1), (2.57, .45, .6), (4.6, .2, .35), (6.9, .08, .2)),
        ["bamboo"] = new(.35, (1, 1, 1), (2.02, .3, .5), (3.9, .22, .4), (5.8, .1, .3)),
        ["box"] = new(.5, (1, 1, 1), (1.52, .6, .8), (2.35, .35, .6), (3.2, .2, .4)),
        ["glass"] = new(.12, (1, 1, 1), (2.32, .5, .75), (4.25, .32, .5), (6.63, .16, .35), (9.4, .08, .2)),
        ["china"] = new(.3, (1, 1, 1), (1.83, .7, .8), (2.74, .5, .55), (4.38, .3, .4), (6.2, .15, .25)),
        ["tin"] = new(.3, (1, 1, 1), (1.41, .8, .9), (2.13, .7, .7), (2.89, .5, .6), (3.77, .4, .5), (5.1, .25, .4)),
        ["coin"] = new(.12, (1, 1, 1), (1.47, .8, .85), (2.09, .55, .7), (2.56, .4, .5), (3.4, .2, .35)),
        ["bell"] = new(.06, (1, 1, 1), (2, .45, .7), (2.98, .3, .5), (4.1, .16, .35), (5.43, .1, .25)),
        ["gem"] = new(.03, (1, 1, 1), (2.76, .3, .5), (5.4, .14, .3)),
        ["pan"] = new(.5, (1, 1, 1), (1.58, .6, .8), (2.41, .5, .6), (3.14, .3, .5), (4.52, .2, .3)),
        ["skin"] = new(.5, (1, 1, 1), (1.59, .5, .6), (2.14, .3, .5), (2.65, .2, .3)),
    };

    public static Material Find(string name) => All.TryGetValue(name, out var material) ? material : throw new FormatException($"nothing is made of \"{name}\"");
}
