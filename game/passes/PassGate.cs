namespace Talmoria;

/// <summary>The lock and the two chains behind the last tier that is open.</summary>
internal sealed class PassGate : Component
{
    private const float Away = 280;
    private const float ChainTime = 0.2f;

    private readonly GameObject[] chains = new GameObject[2];
    private Image padlock = null!;
    private float rest;

    public static PassGate Create(GameObject content, float height, float chain, float size) => content.Area("LockLevel", 0, 0, 1, 1).Add<PassGate>(gate =>
    {
        gate.rest = height;
        // Each chain hangs in a holder, so that both can leave in the direction in which they hang.
        for (var side = 0; side < 2; side++)
        {
            gate.chains[side] = gate.GameObject.Area("Chain", 0, 0, 1, 1);
            gate.chains[side].Picture(PassArt.Folder + "ic-lock-line", 0, 0, chain).GameObject.LocalRotation = 90;
        }
        gate.padlock = gate.GameObject.Icon(PassArt.Lock, 0, 2, size, size * 1.2f);
        gate.Rest();
    });

    /// <summary>Stands closed.</summary>
    public void Rest()
    {
        foreach (var (side, chain) in chains.Index())
        {
            Tweens.KillAll(chain);
            chain.LocalPosition = new Vector2(0, side == 0 ? rest : -rest);
        }
        Tweens.KillAll(padlock.GameObject);
        padlock.PictureName = PassArt.Lock;
        padlock.GameObject.LocalScale = Vector2.One;
    }

    /// <summary>The chains leave, and the lock swells until it is open.</summary>
    public IEnumerator<Wait> Open()
    {
        Effects.Play("star_shine", GameObject.Position, GameObject);
        foreach (var (side, chain) in chains.Index()) chain.TweenLocalY(side == 0 ? Away : -Away, ChainTime).Ease(Ease.Linear);
        yield return Wait.For(StartRoutine(Swell(1.6f, 0.2f, 0.2f)));
        yield return Wait.For(StartRoutine(Swell(0.6f, 0.15f, 0.4f)));
        yield return Wait.For(StartRoutine(Swell(1.5f, 0.2f, 0)));
        padlock.PictureName = PassArt.Folder + "ic-unlock";
        yield return Wait.Seconds(0.35f);
        yield return Wait.For(StartRoutine(Swell(0, 0.2f, 0.2f)));
    }

    /// <summary>The lock pops up at its new place, and the chains come back.</summary>
    public IEnumerator<Wait> Close()
    {
        padlock.PictureName = PassArt.Lock;
        yield return Wait.For(StartRoutine(Swell(1.5f, 0.3f, 0.1f)));
        foreach (var (side, chain) in chains.Index()) chain.TweenLocalY(side == 0 ? rest : -rest, ChainTime).Ease(Ease.Linear);
        yield return Wait.For(StartRoutine(Swell(1, 0.2f, 0)));
    }

    private IEnumerator<Wait> Swell(float scale, float seconds, float pause)
    {
        padlock.GameObject.TweenScale(scale, seconds);
        yield return Wait.Seconds(seconds + pause);
    }
}
