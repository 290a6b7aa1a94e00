namespace Talmoria;

// The way out of a level.
public sealed partial class UIGameplayManager
{
    /// <summary>How often the player sees ads; null for those who see none.</summary>
    internal static ItemAdsInter? AdsOfPlayer => GameSetting.LoadTypeAds() is <= GameSetting.LastGroupWithAds and var group ? GameSetting.dicAds.GetValueOrDefault(group) : null;

    public void OnInitNoInternet() => UIController.Instance?.InitNoInternet();

    /// <summary>Leaves the level; after enough wins or losses with an ad.</summary>
    public void CheckBackMap()
    {
        if (AdsOfPlayer is { } ads)
        {
            if (GameSetting.CountWin >= ads.CountWin)
            {
                GameSetting.LoadAdsInter(1);
                GameSetting.CountWin = 0;
            }
            if (GameSetting.CountLose >= ads.CountLose)
            {
                GameSetting.LoadAdsInter(2);
                GameSetting.CountLose = 0;
            }
        }
        Loading();
    }

    /// <summary>Lets the pictures of the way back come while the player still looks at something else.</summary>
    public static void PrepareWayBack()
    {
        RandomFoodLoading.Prepare();
        GameSetting.LoadBundleMap(GameSetting.IDWorldMap);
    }

    /// <summary>Goes back to the map, with no booster chosen.</summary>
    public static void Loading()
    {
        NoAdsController.CountExit();
        PlayBooster.ChooseNone();
        LoadingNew.LoadingDataByName($"SceneMap{GameSetting.IDWorldMap}");
    }
}
