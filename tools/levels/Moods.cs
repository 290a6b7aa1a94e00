namespace Talmoria.Levels;

/// <summary>What the player saw of the guests' patience: which part of them turned yellow and red, and how many left hungry.</summary>
public sealed class Moods
{
    private const float Yellow = 0.5f;
    private const float Red = 0.25f;

    private readonly HashSet<int> guests = [];
    private readonly HashSet<int> worried = [];
    private readonly HashSet<int> angry = [];
    private readonly HashSet<int> lost = [];

    public double Worried => worried.Count / (double)Math.Max(1, guests.Count);

    public double Angry => angry.Count / (double)Math.Max(1, guests.Count);

    public int Lost => lost.Count;

    /// <summary>Looks at all guests; to be called in every frame.</summary>
    public void Look()
    {
        foreach (var guest in GameSetting.LstCustomerCreate)
        {
            var left = guest.StatusObj.TimeLest._fillAmount;
            guests.Add(guest.IndexCustomer);
            if (left < Yellow) worried.Add(guest.IndexCustomer);
            if (left < Red) angry.Add(guest.IndexCustomer);
            if (left <= 0) lost.Add(guest.IndexCustomer);
        }
    }
}
