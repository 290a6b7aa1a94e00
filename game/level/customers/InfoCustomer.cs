namespace Talmoria;

/// <summary>What one guest orders: up to three dishes, 0 for none.</summary>
public sealed class InfoCustomer
{
    public int ID { get; set; }
    public int IDFood1 { get; set; }
    public int IDFood2 { get; set; }
    public int IDFood3 { get; set; }

    internal IEnumerable<int> Dishes => new[] { IDFood1, IDFood2, IDFood3 }.Where(static food => food != 0);
}
