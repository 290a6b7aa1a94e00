namespace Talmoria;

/// <summary>Lets a backdrop darken the screen slowly whenever its popup appears. Without it, or switched off, the backdrop is dark at once.</summary>
public sealed class Dimmer : Component
{
    /// <summary>How dark it gets; 0 is the usual strength.</summary>
    public float Strength { get; set; }

    protected override void OnEnable() => GameSetting.setAlphaBlack(GameObject, Strength);
}
