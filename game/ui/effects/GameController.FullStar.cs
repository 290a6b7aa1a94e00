namespace Talmoria;

public sealed partial class GameController
{
    /// <summary>The restaurant that has just got its last star; the map gives the reward. 0 for none.</summary>
    public int IDResFullStar;
}
