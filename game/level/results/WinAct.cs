namespace Talmoria;

/// <summary>One way to celebrate a won level: what falls from above, how large the cook is and how high she stands, where the guests are, and what else happens.</summary>
public sealed record WinAct(string Rain, float CookSize, float CookHeight, Vector2[] Guests, Action<GameWin>? Trick = null)
{
    /// <summary>It celebrates something rare, and takes its time.</summary>
    public bool IsGreat { get; init; }
}
