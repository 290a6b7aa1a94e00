namespace Talmoria;

/// <summary>The effects of one kind.</summary>
public sealed record EffectInfo(EffectKind EffectName, IReadOnlyList<string> Effects)
{
    public const string EffectSelected = "EffectSelected ";

    /// <summary>What is stored for this kind; empty when nothing is.</summary>
    public string Key => StoredSettings.GetText($"Effect {EffectName}");
}
