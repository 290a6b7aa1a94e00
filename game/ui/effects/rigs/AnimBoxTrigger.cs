namespace Talmoria;

/// <summary>Tells everybody that a chest is open.</summary>
public sealed class AnimBoxTrigger : AnimationTrigger
{
    /// <summary>The event of the animation at which the rewards come out.</summary>
    public string CannonPaper = "";

    protected override void HandleEvent(string e)
    {
        if (e == CannonPaper) EventDispatcher.Instance.Dispatch(EventName.EventSpineBoxReward, null);
    }
}
