/*
 * Sends each sample through a high-pass into a ring of recent input, from which the early
 * reflections and the feed of the eight delay lines are read. At every step the lines are read,
 * damped and weakened, tapped for the output, mixed with each other and written back together with
 * new input. The answer holds the room alone, without the direct sound, and is as long as the
 * input, so without a loop the ringing past the end is dropped.
 */
namespace Talmoria.ContentTool.Sound;

/// <summary>A small bright room: early reflections, then eight damped delay lines that feed each other.</summary>
internal static class Reverb
{
    private const int Lines = 8;
    /// <summary>
    /// Must be a power of two, as History - 1 serves as a bit mask, and greater than every delay
    /// read from the ring.
    /// </summary>
    private const int History = 4096;
    private const int LateStart = 457;
    private const double Damping = .59;

    private static readonly int[] LineLengths = [1097, 1399, 1601, 1811, 2081, 2333, 2593, 2851];

    private static readonly (int Delay, double Gain, bool Left)[] EarlyReflections =
        [(433, .5, true), (569, .46, false), (773, -.36, false), (953, .34, true), (1201, -.27, true), (1447, .25, false)];

    /// <summary>What the room answers to a sound. In a loop the end still rings at the beginning.</summary>
    public static StereoSound Answer(StereoSound sound, double seconds, bool loop)
    {
        var length = sound.Length;
        var answer = new StereoSound(length);
        var lines = LineLengths.Select(line => new float[line]).ToArray();
        var places = new int[Lines];
        var damped = new double[Lines];
        // The loss per round trip grows with the line's length, so all lines fade by 60 dB in the
        // given time, damping aside: with one second, 1097 samples give a gain of about 0.854.
        var gains = LineLengths.Select(line => Math.Pow(10, -3.0 * line / (seconds * Units.SampleRate))).ToArray();
        var (leftPast, rightPast) = (new float[History], new float[History]);
        var (leftFilter, rightFilter) = (new Filter(FilterShape.HighPass(180)), new Filter(FilterShape.HighPass(180)));
        Span<double> wave = stackalloc double[Lines];
        var soundLeft = sound.Left;
        var soundRight = sound.Right;
        var answerLeft = answer.Left;
        var answerRight = answer.Right;
        // A loop first hears its own end, at most one full length of it, so that the lines already
        // ring at time 0. These rounds fill the state but write no answer.
        var warmUp = loop ? Math.Min(length, Units.Samples(seconds * 1.6) + History) : 0;
        for (var time = -warmUp; time < length; time++)
        {
            var i = time < 0 ? length + time : time;
            var now = time + warmUp;
            leftPast[now % History] = leftFilter.Next(soundLeft[i]);
            rightPast[now % History] = rightFilter.Next(soundRight[i]);

            var (earlyLeft, earlyRight) = (0.0, 0.0);
            foreach (var (delay, gain, left) in EarlyReflections)
            {
                // The mask also wraps negative places: at now 0 a delay of 433 reads slot 3663,
                // which is still silent.
                var reflection = (left ? leftPast : rightPast)[(now - delay) & (History - 1)] * gain;
                earlyLeft += left ? reflection : reflection * .35;
                earlyRight += left ? reflection * .35 : reflection;
            }

            for (var line = 0; line < Lines; line++)
            {
                // Moves only 59% of the way to the stored sample, which dulls high tones a little
                // more on each round trip.
                damped[line] += (lines[line][places[line]] - damped[line]) * Damping;
                wave[line] = damped[line] * gains[line];
            }
            // Tapped before Mix, which overwrites wave.
            var lateLeft = wave[0] - wave[2] + wave[4] - wave[6];
            var lateRight = wave[1] - wave[3] + wave[5] - wave[7];
            Mix(wave);

            var start = (now - LateStart) & (History - 1);
            var intoLeft = leftPast[start] * .5 + earlyLeft * .3;
            var intoRight = rightPast[start] * .5 + earlyRight * .3;
            for (var line = 0; line < Lines; line++)
            {
                // Mix makes the energy eight times as large, and 0.35355339, one over the root of
                // 8, takes that back: a lone 1 becomes eight values of 0.354, whose squares add up
                // to 1. Without it the feedback would grow without end.
                lines[line][places[line]] = (float)(wave[line] * 0.35355339 + (line % 2 == 0 ? intoLeft : intoRight));
                if (++places[line] == LineLengths[line]) places[line] = 0;
            }
            if (time < 0) continue;
            answerLeft[i] = (float)(lateLeft * 1.15 + earlyLeft * .9);
            answerRight[i] = (float)(lateRight * 1.15 + earlyRight * .9);
        }
        return answer;
    }

    // A Hadamard matrix: every line feeds all lines, and no energy is lost or won.
    private static void Mix(Span<double> wave)
    {
        // Passes with half at 1, 2 and 4 combine each value with all others, which needs a power
        // of two for Lines.
        for (var half = 1; half < Lines; half *= 2)
        {
            for (var block = 0; block < Lines; block += half * 2)
            {
                for (var i = block; i < block + half; i++)
                {
                    var (one, other) = (wave[i], wave[i + half]);
                    wave[i] = one + other;
                    wave[i + half] = one - other;
                }
            }
        }
    }
}
