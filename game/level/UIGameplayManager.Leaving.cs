namespace Talmoria;

// The way out of a level.
public sealed partial class UIGameplayManager
{
    private const int LastGroupWithAds = 7;

    public void OnInitNoInternet() => UIController.Instance?.InitNoInternet();

    /// <summary>Leaves the level; after enough wins or losses with an ad.</summary>
    public void CheckBackMap()
    {
        if (GameSetting.LoadTypeAds() is <= LastGroupWithAds and var group && GameSetting.dicAds.TryGetValue(group, out var ads))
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

    /// <summary>Goes back to the map, with no booster chosen.</summary>
    public static void Loading()
    {
        foreach (var booster in PlayBooster.All) booster.Choose(false);
        LoadingNew.LoadingDataByName($"SceneMap{GameSetting.IDWorldMap}");
    }
}
