/*
 * Shows that the order of the steps within a stage of GameStart doesn't matter. StartAndRead
 * starts a game and turns the static fields into lines of text, and the lines after each
 * reordering are compared with those of the usual order. The stages themselves keep their order.
 */
using System.Collections;
using System.Reflection;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class GameStartTests
{
    /// <summary>These differ from game to game.</summary>
    private static readonly string[] NotCompared = ["GameLoop", "GlyphAtlas", "DataFolder"];

    [Fact]
    public void A_game_starts_the_same_whatever_order_its_stages_run_in()
    {
        // Copies, because the arrays are reversed and shuffled in place. The finally block writes
        // them back, or later tests would start with a shuffled game.
        var usual = GameStart.Stages.Select(static stage => stage.ToArray()).ToArray();
        var expected = StartAndRead();
        try
        {
            foreach (var stage in GameStart.Stages) Array.Reverse(stage);
            // Each line names its field, so a field with another value gives a line that expected
            // lacks.
            Assert.Empty(StartAndRead().Except(expected));
            // A fixed seed gives the same orders in each run, so a failure can be repeated.
            var chance = new Random(1);
            for (var i = 0; i < 5; i++)
            {
                foreach (var stage in GameStart.Stages) chance.Shuffle(stage);
                Assert.Empty(StartAndRead().Except(expected));
            }
        }
        finally
        {
            for (var i = 0; i < usual.Length; i++) usual[i].CopyTo(GameStart.Stages[i], 0);
        }
    }

    private static List<string> StartAndRead()
    {
        // What an earlier game leaves behind must not shine through.
        using (var earlier = new HeadlessGame())
        {
            Localization.CurrentLanguage = "German";
            earlier.Load("SceneMap1");
            ContentFolder.Path = DataFolder.Path;
        }
        using var game = new HeadlessGame();
        return
        [
            .. from type in GameAssemblies.Types()
               where !type.ContainsGenericParameters && !type.Name.StartsWith('<') && !NotCompared.Contains(type.Name)
               from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
               where !field.IsLiteral
               select $"{type.Name}.{field.Name}: {Describe(field.GetValue(null))}",
        ];
    }

    /// <summary>
    /// Collections are compared by their count and other objects by their type only.
    /// </summary>
    private static string Describe(object? value) => value switch
    {
        null => "nothing",
        ICollection { Count: var count } => $"{count}",
        ValueType or string => $"{value}",
        _ => value.GetType().Name,
    };
}
