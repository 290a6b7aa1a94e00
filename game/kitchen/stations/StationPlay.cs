namespace Talmoria;

/// <summary>An animation of a station; its name and speed may depend on upgrades.</summary>
public readonly record struct StationPlay(Func<string> Animation, bool Loops = true, Func<float>? Speed = null)
{
    public static implicit operator StationPlay(string animation) => new(() => animation);

    public void On(Rig? rig) => rig?.SetAnimation(Animation(), Loops, Speed?.Invoke() ?? 1);
}
