namespace Talmoria;

// Effects that move from one place to another, and things that are thrown. Speeds and heights are in canvas units.
public sealed partial class EffectController
{
    private const int BurstCopies = 3;
    private const float BurstPause = 0.1f;

    /// <summary>Leads an effect straight to a place.</summary>
    public void MoveEffectDotween(string name, Vector2 posBegin, Vector2 posEnd, float time, float delayShow, Action action)
    {
        if (Show(name, posBegin) is { } effect) effect.TweenPosition(posEnd, time).Delay(delayShow).OnDone(() => Arrive(effect, action));
    }

    /// <summary>Lets an effect follow a thing for some time.</summary>
    public void Accompany(string name, GameObject leader, float time)
    {
        if (Show(name, leader.Position) is not { } effect) return;
        effect.TweenFloat(0, 1, time, _ => effect.Position = Alive(leader) ? leader.Position : effect.Position);
        StartRoutine(DesTroyEffect(time, effect));
    }

    /// <summary>The same, but the effect appears only after the wait.</summary>
    public void MoveEffect(string name, Vector2 posBegin, Vector2 posEnd, float duration, float timeWait, Action action) =>
        GameObject.TweenWait(timeWait).OnDone(() => MoveEffectDotween(name, posBegin, posEnd, duration, 0, action));

    /// <summary>Leads an effect to a place in jumps.</summary>
    public void MoveEffectDoJump(string name, Vector2 posBegin, Vector2 posEnd, float jumpower, int numjump, float duration, float timeWait, Action action)
    {
        if (Show(name, posBegin) is { } effect) effect.TweenJump(posEnd, jumpower, duration, numjump).OnDone(() => Arrive(effect, action));
    }

    /// <summary>Throws an effect to a place; a negative height lets it dip.</summary>
    public void MoveEffectParabol(string name, Vector2 posBegin, Vector2 posEnd, float Speed, float direction, float duration, Action action)
    {
        if (Show(name, posBegin) is { } effect) StartRoutine(Throw(effect, posBegin, posEnd, Speed, direction, () => Arrive(effect, action)));
    }

    /// <summary>Throws a thing to a place.</summary>
    public void MoveObjectParabolBasic(GameObject transformMover, Vector2 PosStart, Vector2 end, float speed, float direction, Action action, bool DisableObject) =>
        StartRoutine(Throw(transformMover, PosStart, end, speed, direction, () =>
        {
            action();
            if (DisableObject) transformMover.SetActive(false);
        }));

    /// <summary>Throws a coin, gem or heart, which gets smaller; later ones of a row are paler.</summary>
    public void MoveObjectParabol(string name, Vector2 posBegin, Vector2 posEnd, float Speed, float doCong, Action action, bool DisableObject, int indexnumber) =>
        Throw(name, posBegin, posEnd, Speed, doCong, 1.5f, indexnumber is >= 1 and <= BurstCopies ? indexnumber - 1 : 0, action);

    /// <summary>Throws three coins, gems or hearts one after the other; each of them calls back.</summary>
    public void MoveObjectALamDepZai(string name, Vector2 posBegin, Vector2 posEnd, float Speed, float doCong, Action action, bool DisableObject, int count) =>
        StartRoutine(ThrowBurst(name, posBegin, posEnd, Speed, doCong, action));

    private IEnumerator<Wait> ThrowBurst(string name, Vector2 start, Vector2 end, float speed, float height, Action action)
    {
        AudioManage.instance.PlayClickGem();
        for (var i = 0; i < BurstCopies; i++)
        {
            Throw(name, start, end, speed, height, 3.5f, i, action);
            yield return Wait.Seconds(BurstPause);
        }
        yield return Wait.Seconds(2);
        AudioManage.instance.PlayRunGem();
    }

    private void Throw(string name, Vector2 start, Vector2 end, float speed, float height, float shrinkTime, int number, Action action)
    {
        if (Show(name, start) is not { } flier) return;
        flier.LocalScale = new Vector2(name == EffectName.CoinFly ? 1 : 0.7f);
        flier.TweenScale(0.3f, shrinkTime);
        if (flier.Get<CanvasGroup>() is { } group) group.Alpha = 1 - number * 0.25f;
        StartRoutine(Throw(flier, start, end, speed, height, () => Arrive(flier, action)));
    }

    private static IEnumerator<Wait> Throw(GameObject mover, Vector2 start, Vector2 end, float speed, float height, Action arrived)
    {
        var way = start.X == end.X ? Math.Abs(end.Y - start.Y) : Math.Abs(end.X - start.X);
        for (var gone = 0f; gone < way && speed > 0; gone += Clock.Delta * speed)
        {
            mover.Position = FlyPath.Parabola(start, end, height, gone / way);
            yield return Wait.Frame;
            if (!Alive(mover)) yield break;
        }
        mover.Position = end;
        arrived();
    }

    private void Arrive(GameObject effect, Action action)
    {
        Tweens.KillAll(effect);
        StartRoutine(DesTroyEffect(0, effect));
        action();
    }
}
