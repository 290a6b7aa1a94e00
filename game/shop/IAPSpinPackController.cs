namespace Talmoria;

/// <summary>Offers packs whose contents a wheel decides.</summary>
public sealed partial class IAPSpinPackController : PopupBase
{
    /// <summary>Loads the packs, once there are any.</summary>
    public static void LoadDB() { }
}
