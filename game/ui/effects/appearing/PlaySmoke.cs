namespace Talmoria;

/// <summary>Begins the effect of its object anew whenever it is shown.</summary>
public sealed class PlaySmoke : Component
{
    protected override void OnEnable() => Get<Effect>()?.Play();
}
