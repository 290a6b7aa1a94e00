namespace Talmoria;

/// <summary>What changes around the objects once a group of missions is complete.</summary>
public sealed class DecoratePhase
{
    public int[] missions { get; set; } = [];

    public List<DecorateThing> leaves { get; set; } = [];

    public List<DecorateThing> comes { get; set; } = [];
}
