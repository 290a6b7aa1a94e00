namespace Talmoria.Gallery;

/// <summary>A particle effect, played again and again.</summary>
internal sealed class EffectExhibit(string name) : Exhibit("effect", name)
{
    private const float Pause = 0.5f;

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        var effect = new GameObject(Name, stage).Add<Effect>(effect => effect.DataName = Name);
        effect.GameObject.Add<ControCam>();
        if (effect.Data is { Loops: false, Length: > 0 } data) effect.Repeat(() => effect.Play(), data.Length + Pause, data.Length + Pause);
    }
}
