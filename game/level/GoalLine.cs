using System.Globalization;

namespace Talmoria;

/// <summary>Something that a level asks for: its picture and the words for it.</summary>
public sealed record GoalLine(string Picture, string Text)
{
    private static readonly string[] GoalTerms = ["Gameplay/Goal_coin", "Gameplay/Goal_dish", "Gameplay/Goal_like", "Gameplay/Goal_Combo"];
    private static readonly string[] RuleTerms = ["Gameplay/Goal_trash", "Gameplay/Goal_burn", "Gameplay/Goal_cus_leave"];
    private static readonly string[] RuleLessons = ["Tus15", "Tus13", "Tus16"];
    private static readonly string[] RulePictures = ["ui/level/no_trash", "ui/level/no_burn", "ui/level/no_leave"];

    /// <summary>What counts and how much of it is needed; null when the level doesn't tell.</summary>
    public static GoalLine? Goal => GameSetting.Type_Level is >= LevelGoal.Coins and <= LevelGoal.Combos and var type
        ? new GoalLine(PictureOf(type), Filled(AsksForEverybody ? "Gameplay/Goal_dish_all" : GoalTerms[type - 1], GameSetting.GOAL))
        : null;

    /// <summary>The time or the guests that there are for it.</summary>
    public static GoalLine Limit => GameSetting.HasClock
        ? new GoalLine("ui/level/limit_time", Filled("Gameplay/Goal_time", GameSetting.CacheTarget))
        : new GoalLine("ui/level/limit_customers", Filled("Gameplay/Goal_cus", GameSetting.CacheTarget));

    /// <summary>What must not happen; null when anything may.</summary>
    public static GoalLine? Rule => GameSetting.Condition_Level is >= LevelRule.NoTrash and <= LevelRule.NobodyLeaves and var rule
        ? new GoalLine(RulePictures[rule - 1], Localization.Translate(RuleTerms[rule - 1]))
        : null;

    /// <summary>Whether the rule can be broken at all: with a booster against it, nothing burns.</summary>
    public static bool IsRuleAtRisk => !(GameSetting.Condition_Level == LevelRule.NoBurning && GameSetting.isNofire);

    /// <summary>What the rule of the level forbids, and how to keep it.</summary>
    public static string HowToKeepRule => Localization.Translate(RuleLessons[GameSetting.Condition_Level - 1]);

    /// <summary>The sign of dishes as goals: what the restaurant cooks.</summary>
    public static string Dishes => DishesOf(GameSetting.IDRestaurant);

    public static string DishesOf(int restaurant) => restaurant <= 8 ? $"ui/level/goal_dishes_{Math.Max(1, restaurant)}" : "ui/level/goal_dishes";

    /// <summary>The sign of what counts.</summary>
    public static string PictureOf(int type) => type switch
    {
        LevelGoal.Coins => RewardPictures.CoinOf(GameSetting.IDWorldMap),
        LevelGoal.Dishes => Dishes,
        LevelGoal.Likes => "ui/level/goal_likes",
        _ => "ui/level/goal_combo",
    };

    /// <summary>How likes are earned, in one sentence.</summary>
    public static string HowToEarnLikes => Localization.Translate("Tips/Tip9");

    /// <summary>Why the goal can't be reached any more: nobody is left, or those who are have lost their likes.</summary>
    public static string OutOfReachTerm => GameSetting.Type_Level == LevelGoal.Likes ? "Gameplay/Hearts_out_of_reach" : "Gameplay/Out_of_reach";

    // Whoever lets none of a certain number of guests go hungry serves all dishes; a smaller number of them would sound as if some could wait.
    private static bool AsksForEverybody => !GameSetting.HasClock && GameSetting.Type_Level == LevelGoal.Dishes && GameSetting.Condition_Level == LevelRule.NobodyLeaves;

    private static string Filled(string term, int number) => string.Format(CultureInfo.InvariantCulture, Localization.Translate(term), number);

    // What guests give looks the same in words as everywhere else.
    [OnGameStart]
    private static void ShowLikesInTexts() => TextSigns.Add('♥', PictureOf(LevelGoal.Likes));
}
