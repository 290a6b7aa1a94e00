namespace Talmoria;

public sealed partial class UIController
{
    /// <summary>Whether a kitchen is there; one that the game lacks is fetched now.</summary>
    public static bool HasKitchen(int restaurant)
    {
        if (ContentPack.OfRestaurant(restaurant).IsThere) return true;
        Instance?.InitDownloadBundleRest();
        DownloadBundleRestaurant.Instance?.StartDownloadRes(restaurant);
        return false;
    }

    /// <summary>Leads to another world, below the title picture.</summary>
    public void LoadingMap(int idMap)
    {
        if (LoadingController.Instance == null)
        {
            var panel = Templates.Create<LoadingController>().GameObject;
            panel.Get<LoadingCover>()!.Keep();
            panel.SetActive(true);
        }
        LoadingController.Instance?.Download(idMap);
    }
}
