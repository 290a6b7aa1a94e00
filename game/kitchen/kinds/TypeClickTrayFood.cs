namespace Talmoria;

/// <summary>What a tap on a tray does: put a portion on a plate, or serve it.</summary>
public enum TypeClickTrayFood
{
    MakeFood, Serve,
}
