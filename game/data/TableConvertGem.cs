namespace Talmoria;

/// <summary>The coins of a restaurant that one gem is worth.</summary>
public sealed class TableConvertGem
{
    public int Rest { get; set; }

    public int Value { get; set; }
}
