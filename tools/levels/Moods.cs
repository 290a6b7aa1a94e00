namespace Talmoria.Levels;

/// <summary>What the player saw of the guests: which part of them turned yellow and red, how many left hungry, and how long more than one of them waited.</summary>
public sealed class Moods
{
    private const float Yellow = 0.5f;
    private const float Red = 0.25f;

    private readonly HashSet<int> guests = [];
    private readonly HashSet<int> worried = [];
    private readonly HashSet<int> angry = [];
    private readonly HashSet<int> lost = [];

    /// <summary>Seconds from the first order until nobody else was to come, and those of them in which at least two guests waited.</summary>
    private double open;
    private double busy;

    public int Guests => guests.Count;

    public double Worried => worried.Count / (double)Math.Max(1, guests.Count);

    public double Angry => angry.Count / (double)Math.Max(1, guests.Count);

    public int Lost => lost.Count;

    public double Busy => busy / Math.Max(1, open);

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
        if (guests.Count == 0 || GameManage.Instance is not { } level || level.CheckTypeLevel() < 1) return;
        var waiting = GameSetting.LstCustomerCreate.Count(static guest => guest is { isOrder: true, isServe: false });
        if (open > 0 || waiting > 0) open += Clock.Delta;
        if (waiting > 1) busy += Clock.Delta;
    }
}
