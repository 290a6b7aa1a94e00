namespace Talmoria;

/// <summary>How many avatars and frames there are.</summary>
public sealed class AvatarFrame
{
    public int CountAvatar { get; set; }

    public int CountFrame { get; set; }
}
