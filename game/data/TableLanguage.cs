namespace Talmoria;

/// <summary>The languages that are offered: 1 for each one that is.</summary>
public sealed class TableLanguage
{
    public int ID { get; set; }

    public int English { get; set; }

    public int Vietnamese { get; set; }

    public int French { get; set; }

    public int Japanese { get; set; }

    public int German { get; set; }

    public int Spanish { get; set; }

    public int Italian { get; set; }

    public int Korean { get; set; }

    public int Russian { get; set; }

    public int Thai { get; set; }

    public int Chinese { get; set; }

    public int Indonesian { get; set; }
}
