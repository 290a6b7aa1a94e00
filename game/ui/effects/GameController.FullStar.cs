namespace Talmoria;

public sealed partial class GameController
{
    /// <summary>A restaurant of this world that has all its stars and waits for the reward, which the map gives; 0 for none.</summary>
    public static int IDResFullStar => MapData.RestaurantsOf(GameSetting.IDWorldMap)
        .FirstOrDefault(static restaurant => GameSetting.CheckFullStarRes(restaurant.id) && DataManager.GetInstance().GetDataRes(restaurant.id).RewardFullStar.Length == 0)?.id ?? 0;

    /// <summary>The reward for all stars of a restaurant waits to be shown.</summary>
    public (bool IsPending, int Restaurant) ShowingFullStar;

    /// <summary>Shows the reward for all stars of a restaurant as soon as the map is there.</summary>
    public void ShowFullStar(int IDRes)
    {
        ShowingFullStar = (true, IDRes);
        StartRoutine(IEShowFullStar(IDRes));
    }

    private static IEnumerator<Wait> IEShowFullStar(int restaurant)
    {
        yield return Wait.Until(static () => UIMapHandle.Instance != null && UIController.Instance != null);
        UIController.Instance!.InitPopupFullStar();
        yield return Wait.Frame;
        EventDispatcher.Instance.Dispatch(EventName.InitFullStar, restaurant);
    }
}
