namespace Talmoria;

/// <summary>Hears what happens in the animation of a figure.</summary>
public class AnimationTrigger : Component
{
    /// <summary>The figure; the first one below this object when none is set.</summary>
    public Rig? SpineAni;

    protected override void OnStart()
    {
        SpineAni ??= GameObject.GetInChildren<Rig>();
        if (SpineAni == null) return;
        SpineAni.Initialize();
        SpineAni.Passed += HandleEvent;
    }

    protected virtual void HandleEvent(string e) { }
}
