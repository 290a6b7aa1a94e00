/*
 * Checks that levels can be played and that the tables around them fit: keys, cards, combo coins
 * and the steps of lessons. Faults of levels come from LevelRules, the other rules stand here,
 * with CheckStep holding those for one step of a level's lesson. Findings are collected by Rule
 * and reported together when the fixture is disposed.
 */
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Levels, their keys, and the lessons in them.</summary>
public sealed class DataLevelTests : DataFixture
{
    private const int LevelsOfWorld1 = 90;

    [Fact]
    public void Levels_can_be_played_and_taught()
    {
        // Has to come first, as the next statement goes over the restaurants in ResMap.
        ConnectDB.LoadDataGame();
        // Only restaurants with status 1 are examined. Each fault is recorded by itself, so one
        // run shows them all.
        foreach (var fault in ResMap.dicRestaurant.Values.Where(static restaurant => restaurant.Status == 1).SelectMany(LevelRules.FaultsOf)) Rule(false, $"{fault}");
    }

    [Fact]
    public void Every_level_has_a_key_and_a_card_and_combos_pay_more_and_more()
    {
        foreach (var (world, map) in Rows<MapData>("Map"))
        {
            var keys = Rows<TableControlKey>($"ControlKey_{world}");
            Numbered($"ControlKey_{world}", keys, 1, map.maxLevelMap);
            Rule(keys.All(static row => row.Value.Level == row.Key && row.Value is { Key: 1 or 2, Card: >= 1 and <= 3 }), $"ControlKey_{world}: no player can have as many stars");
        }
        var combo = Table<TableCoinCombo>("CoinCombo");
        // The 1 and the 10 are bounds around the six combo values. Equal neighbours pass, so 2, 2,
        // 3, 4, 6, 8 is fine, but an 11 would sort behind the 10 and fail.
        int[] coins = [1, combo.Combo3, combo.Combo4, combo.Combo5, combo.Combo6, combo.Combo7, combo.Combo8, 10];
        Rule(coins.Order().SequenceEqual(coins), "CoinCombo: coins don't rise from 1 to 10 at most");
        Rule(Table<TableStateMoveCus>("ControllModeCus").StateMoveCus == 0, "ControllModeCus: guests walk outdoors");
        Rule(Rows<ExtraLevelDB>("ExtraLevel").All(static row => row.Value.IDRes == row.Key && row.Value.StateOn is >= 0 and <= 2), "ExtraLevel: a switch doesn't exist");
    }

    [Fact]
    public void Lessons_of_levels_lead_from_step_to_step()
    {
        var lessons = Table<List<StepTut>>("Tutorials");
        Rule(lessons.DistinctBy(static lesson => lesson.Level).Count() == lessons.Count, "a level has two lessons");
        foreach (var lesson in lessons)
        {
            Rule(lesson.Level != LevelsOfWorld1, $"no level begins with lesson {lesson.Level}");
            // In a lesson with a single step, that step is both the first and the last one.
            foreach (var (i, step) in lesson.StepTutorialLevel.Index()) CheckStep($"lesson {lesson.Level}, step {i}", step, i == 0, i == lesson.StepTutorialLevel.Count - 1);
        }
    }

    [Fact]
    public void Lessons_of_features_fit_on_the_screen()
    {
        var lessons = Table<List<MyArray>>("MoreTutorialGP");
        Rule(lessons.DistinctBy(static lesson => lesson.Type).Count() == lessons.Count, "a feature has two lessons");
        foreach (var lesson in lessons)
        {
            Rule(Enum.TryParse<TypeMoreTutorial>(lesson.Type, out _), $"there is no lesson {lesson.Type}");
            foreach (var (i, step) in lesson.StepTutorial.Index())
            {
                var place = $"{lesson.Type}, step {i}";
                Term(step.Text);
                Rule(step is { ShowConverstion: 0 or 1 }, $"{place}: its values don't exist");
                Rule(Math.Abs(step.converPosx) <= 190 && step.converPosy is >= -265 and <= 235, $"{place}: the bubble leaves the screen");
            }
        }
    }

    private void CheckStep(string place, StepTutorialLevel step, bool isFirst, bool isLast)
    {
        Rule(step.isFinish == (isLast ? 1 : 0), $"{place}: only the last step ends a lesson");
        Rule(step is { EnumTarget: >= 0 and <= 7, numAction: >= 0 and <= 10, PosTarget1: >= 0 and <= 143 }, $"{place}: its values don't exist");
        // Steps in between may not bring guests.
        Rule(isFirst || isLast || step.CusID.Count == 0, $"{place}: guests come with the first step or with the last one");
        Rule(step.ShowHand == 0 || (step.PosTarget1 > 0 && step.idClick != 0), $"{place}: the hand points at nothing");
        if (step.ShowConverstion != 0)
        {
            Term(step.keyI2);
            Rule(step.converPos is [>= -210 and <= 210, >= -255 and <= 205], $"{place}: the bubble leaves the screen");
        }
        // A step with something to click goes on by a tap only for targets 1, 2, 3 and 7; a step
        // without it needs the blur.
        var goesOnByTap = step.idClick != 0 ? step.EnumTarget is 1 or 2 or 3 or 7 : step.isShowBlur != 0;
        // A step must have exactly one way on, waiting or a tap. With idClick 5, target 4 and no
        // waiting it has none and fails; with target 1 and waiting it has two and fails as well.
        if (step.WaitNextStep != 0) Rule(!isLast && !isFirst && !goesOnByTap, $"{place}: a step that waits needs steps around it and takes no taps");
        else Rule(goesOnByTap && step.numAction != 8, $"{place}: nothing leads on");
        if (step.pauseTimeWaitCus == 1) Rule(isFirst && isLast && step.CusID.Count == 0, $"{place}: a lesson that waits for impatient guests says one thing and brings nobody");
    }
}
