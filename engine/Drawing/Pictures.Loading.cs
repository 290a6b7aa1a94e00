namespace Talmoria.Engine;

public static partial class Pictures
{
    /// <summary>Whether pages of pictures are still on their way to the screen.</summary>
    public static bool IsLoading => false;

    /// <summary>Makes the pictures of a content bundle known at once; what they show follows within the next frames.</summary>
    public static void Load(string bundle) { }

    /// <summary>Forgets the pictures of a content bundle.</summary>
    public static void Unload(string bundle) { }
}
