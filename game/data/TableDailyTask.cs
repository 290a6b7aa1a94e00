namespace Talmoria;

/// <summary>A task of the day and its reward.</summary>
public sealed class TableDailyTask
{
    public string Lable { get; set; } = "";

    public string Content { get; set; } = "";

    public int Goal { get; set; }

    public int RewardMedal { get; set; }

    public int RewardType { get; set; }

    public int RewardNum { get; set; }

    public int IdTask { get; set; }
}
