namespace Talmoria;

/// <summary>Stands at another distance from the middle in each restaurant.</summary>
public sealed class ManagePosClose : KitchenThing
{
    private static readonly float[] Places = [-350, -350, -450, -400, -500, -360, -400, -440, -400, -400];

    protected override void OnEnable()
    {
        if (Restaurant >= 1 && Restaurant <= Places.Length) GameObject.AnchoredPosition = GameObject.AnchoredPosition with { X = Places[Restaurant - 1] };
    }
}
