namespace Talmoria;

/// <summary>What a team costs and how many it holds.</summary>
public sealed class TableCreateTeam
{
    public int ID { get; set; }

    public int GemCreate { get; set; }

    public int Member { get; set; }
}
