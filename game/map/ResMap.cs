/*
 * Reads the restaurant table on first use and keeps it until a game start drops it for a fresh
 * read.
 */
namespace Talmoria;

/// <summary>The restaurants of all worlds.</summary>
public sealed partial class ResMap
{
    private static Dictionary<int, Restaurant>? restaurants;

    public static Dictionary<int, Restaurant> dicRestaurant => restaurants ??= ConnectDB.Read<Dictionary<int, Restaurant>>("Restaurant");

    [OnGameStart]
    private static void Reset() => restaurants = null;
}
