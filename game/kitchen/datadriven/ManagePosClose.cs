namespace Talmoria;

/// <summary>Stands at another distance from the middle in each restaurant.</summary>
public sealed class ManagePosClose : Component
{
    private static readonly float[] Places = [-350, -350, -450, -400, -500, -360, -400, -440, -400, -400];

    protected override void OnEnable()
    {
        if (GameSetting.IDRestaurant >= 1 && GameSetting.IDRestaurant <= Places.Length) GameObject.AnchoredPosition = GameObject.AnchoredPosition with { X = Places[GameSetting.IDRestaurant - 1] };
    }
}
