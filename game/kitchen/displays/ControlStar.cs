namespace Talmoria;

/// <summary>Lets stars appear one after the other.</summary>
public sealed class ControlStar : Component
{
    private static Instance<ControlStar> present;

    public GameObject[] starIcon = [];

    /// <summary>How many appear.</summary>
    public int numberStar;

    /// <summary>How many have appeared.</summary>
    public int i;

    public static ControlStar? intance => present.Value;

    public void ActiveStar()
    {
        if (i < Math.Min(numberStar, starIcon.Length)) starIcon[i++].SetActive(true);
        else Cancel(ActiveStar);
    }

    protected override void OnWake() => present.Set(this);

    protected override void OnStart() => Repeat(ActiveStar, 0.25f, 0.55f);
}
