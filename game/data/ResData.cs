namespace Talmoria;

/// <summary>The state of a restaurant as a mail can carry it.</summary>
public sealed class ResData
{
    public int id { get; set; }

    public int level { get; set; }

    public int coin { get; set; }

    public int total_stars { get; set; }

    public int lvl_stage { get; set; }

    public int unlock_state { get; set; }

    public int key { get; set; }
}
