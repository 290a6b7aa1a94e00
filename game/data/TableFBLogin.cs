namespace Talmoria;

/// <summary>What the first sign-in to the social network brings.</summary>
public sealed class TableFBLogin
{
    public int ID { get; set; }

    public int RewardGem { get; set; }

    public int RewardHeart { get; set; }
}
