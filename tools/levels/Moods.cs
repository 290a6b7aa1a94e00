namespace Talmoria.Levels;

/// <summary>Counts the guests whose patience sinks below the half, so that the player sees danger.</summary>
public sealed class Moods
{
    private const float Worried = 0.5f;

    private readonly HashSet<CustomerObject> seen = [];
    private HashSet<CustomerObject> worried = [];
    private int guests;
    private int worries;

    /// <summary>The part of the guests who became impatient.</summary>
    public double Part => worries / (double)Math.Max(1, guests);

    /// <summary>Looks at all guests; to be called in every frame.</summary>
    public void Look()
    {
        seen.IntersectWith(GameSetting.LstCustomerCreate);
        guests += GameSetting.LstCustomerCreate.Count(seen.Add);
        var now = GameSetting.LstCustomerCreate.Where(static guest => guest.StatusObj.TimeLest._fillAmount < Worried).ToHashSet();
        worries += now.Count(guest => !worried.Contains(guest));
        worried = now;
    }
}
