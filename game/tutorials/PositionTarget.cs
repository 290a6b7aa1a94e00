using System.Reflection;

namespace Talmoria;

/// <summary>
/// Finds what stands at a named place of the present screen. Each screen adds its places in a file of its own,
/// as public static properties with the names that <see cref="PosTarget"/> has for them.
/// Those of a kitchen go by the names of its plates, guests and stations.
/// </summary>
public static partial class PositionTarget
{
    private static readonly Dictionary<PosTarget, Func<GameObject?>> Places = typeof(PositionTarget).GetProperties(BindingFlags.Static | BindingFlags.Public)
        .ToDictionary(static place => Enum.Parse<PosTarget>(place.Name), static place => place.GetMethod!.CreateDelegate<Func<GameObject?>>());

    /// <summary>What stands there now; null when that screen isn't open or doesn't exist yet.</summary>
    public static GameObject? Find(PosTarget place) => (Places.TryGetValue(place, out var find) ? find() : InKitchen(place)) is { ActiveInHierarchy: true } found ? found : null;
}
