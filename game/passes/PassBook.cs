namespace Talmoria;

/// <summary>What the player has reached and taken in one pass. It stays with that pass when another one begins.</summary>
public abstract class PassBook
{
    public abstract bool HasPremium { get; }

    /// <summary>The last tier whose rewards can be taken. The last gift stands behind all others.</summary>
    public abstract int Tier { get; }

    /// <summary>The rewards of a tier beside its name: the begin of the terms that tell why one can't be taken.</summary>
    public abstract string Hints { get; }

    public virtual bool IsReached(int tier) => tier <= Tier;

    public abstract bool IsTaken(int tier, bool isPremium);

    /// <summary>Gives a reward, unless it was taken before; returns what was given.</summary>
    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Take(int tier, bool isPremium, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards)
    {
        if (IsTaken(tier, isPremium)) return [];
        NoteTaken(tier, isPremium);
        return NewGrant().Give(rewards).Given;
    }

    protected abstract void NoteTaken(int tier, bool isPremium);

    protected abstract RewardGrant NewGrant();
}
