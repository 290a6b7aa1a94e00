namespace Talmoria;

/// <summary>A picture that flies with a trail behind it.</summary>
public sealed record ObjectFly(string Name, string Picture, string Trail)
{
    private const float Size = 56;

    /// <summary>The thing itself, to be copied.</summary>
    public GameObject Create()
    {
        var root = new GameObject(Name);
        root.Add<CanvasGroup>();
        root.Area("Trail", 0, 0, 0, 0).Add<Effect>(trail => trail.DataName = Trail);
        root.Icon(Picture, 0, 0, Size, Size);
        return root;
    }
}
