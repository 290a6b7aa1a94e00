namespace Talmoria;

/// <summary>Lets things ride on the parts of a rig.</summary>
public static class RigParts
{
    /// <summary>Puts an object, which lies in the same space as the figure, where a part stands now.</summary>
    public static void Carry(this Rig rig, string part, GameObject carried)
    {
        var place = rig.PlaceOf(part);
        carried.LocalPosition = place.Translation;
        carried.LocalScale = new Vector2(MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12), MathF.Sqrt(place.M21 * place.M21 + place.M22 * place.M22));
        carried.LocalRotation = MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI;
    }
}
