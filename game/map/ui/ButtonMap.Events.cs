namespace Talmoria;

// Tournament, food fest and achievements.
public sealed partial class ButtonMap
{
    public static MapButton Tournament() => new(MapEdge.Left, 30, "tournament", static () => UIController.Instance?.InitPopupTournament())
    {
        Template = "Prefab/FoodTournament",
        Level = GameSetting.LevelOpenEvent,
    };

    public static MapButton FoodFest() => new(MapEdge.Left, 40, "food_fest", static () =>
    {
        UIMapHandle.isClickPopUp = true;
        UIController.Instance?.InitFoodFest();
    })
    {
        Template = "Prefabs/FoodFest",
        Level = UIMapHandle.FoodFestLevel,
        IsOn = static () => FoodFestController.IsOn && !FoodFestController.IsEmpty,
        Note = static () => TimeLeft.InBegunDays(FoodFestController.Left),
        HasNews = static () => FoodFestController.HasGift,
    };

    public static MapButton Achievements() => new(MapEdge.Right, 40, "achievements", static () => UIController.Instance?.InitPopupUIAchievements())
    {
        Template = "Prefabs/UIAchievements",
        Level = GameSetting.LEVEL_UNLOCK_ACHI,
        HasNews = static () => AchievementControl.CanClaim,
    };
}
