namespace Talmoria;

/// <summary>Players' faces on the screens of teams.</summary>
internal static class Faces
{
    /// <summary>A place for a player's face in its frame.</summary>
    public static AvatarController Face(this GameObject parent, float x, float y, float size)
    {
        var face = parent.Area("Face", x, y, size, size);
        return face.Add<AvatarController>(shown => shown.parent = face);
    }
}
