namespace Talmoria;

/// <summary>Lets a figure rest when it has said what it had to say.</summary>
public sealed class UICharacterHandle : Component
{
    private Rig animationCharacter = null!;

    protected override void OnStart()
    {
        animationCharacter = Get<Rig>()!;
        animationCharacter.Completed += name =>
        {
            if (name == "say") animationCharacter.SetAnimation("idle");
        };
    }
}
