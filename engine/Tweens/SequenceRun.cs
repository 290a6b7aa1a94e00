namespace Talmoria.Engine;

/// <summary>Plays tweens one after the other, some of them side by side. What is left of a frame after one step goes to the next.</summary>
internal sealed class SequenceRun : TweenRun
{
    private readonly List<(TweenRun Run, bool IsBeside)> parts = [];
    private int at;
    private int round;

    public void Add(TweenRun run, bool beside) => parts.Add((run, beside));

    public override void Rewind()
    {
        base.Rewind();
        round = 0;
        RewindParts();
    }

    public override void Forget()
    {
        base.Forget();
        foreach (var (run, _) in parts) Tweens.Recycle(run);
        parts.Clear();
    }

    protected override float Play(float seconds)
    {
        var atRoundStart = float.NaN;
        while (at < parts.Count || NextRound())
        {
            // A round that takes no time would never let the frame end.
            if (at == 0 && seconds == atRoundStart) return Running;
            if (at == 0) atRoundStart = seconds;
            var next = at + 1;
            while (next < parts.Count && parts[next].IsBeside) next++;
            var left = seconds;
            for (var i = at; i < next && !HasEnded; i++)
            {
                var rest = parts[i].Run.Advance(seconds);
                left = Math.Min(left, rest);
            }
            if (HasEnded) return 0;
            Call(Updated);
            if (left < 0) return Running;
            at = next;
            seconds = left;
        }
        Finish();
        return seconds;
    }

    protected override void PlayToEnd()
    {
        for (var i = at; i < parts.Count; i++) parts[i].Run.Complete();
        Finish();
    }

    // Each round starts from the values that it finds.
    private bool NextRound()
    {
        if (parts.Count == 0 || ++round == Loops) return false;
        RewindParts();
        return true;
    }

    private void RewindParts()
    {
        at = 0;
        foreach (var (run, _) in parts) run.Rewind();
    }
}
