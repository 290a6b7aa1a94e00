namespace Talmoria.Gallery;

/// <summary>Popups of the map that are about something.</summary>
internal static class MapExamples
{
    [Example("Prefabs/NewRestaurant", "Second")]
    private static void Second(GameObject popup) => popup.Get<NewRestaurant>()!.OpenWith(2);
}
