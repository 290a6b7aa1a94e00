namespace Talmoria.ContentTool.Sound;

/// <summary>X, x and o are loud, normal and soft; L and l ask for the lower drum of a pair.</summary>
internal sealed class DrumPlayer(Performance performance) : PatternPlayer(performance)
{
    private const double Low = .5;
    private const double High = 2;

    public override void Play(PatternStep step, double level)
    {
        var (strength, drum) = step.Sign switch
        {
            'X' => (.95, High),
            'x' => (.7, High),
            'o' => (.42, High),
            'L' => (.92, Low),
            'l' => (.66, Low),
            _ => throw new FormatException($"a drum can't play '{step.Sign}'"),
        };
        var (timing, chance) = (Performance.Timing, Performance.Chance);
        var start = Performance.Start(step.Start) + chance.Normal() * .003;
        var velocity = (strength + timing.Accent(step.Start) * .4 + chance.Normal() * .04) * level * timing.Swell(step.Start);
        Add(start, Performance.Duration(step), drum, Math.Clamp(velocity, .08, 1));
    }
}
