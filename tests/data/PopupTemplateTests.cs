/*
 * Builds the game's popups and looks for faults that show only when they run. One test goes
 * through the templates by path, the other through the Init methods of UIController, so a new
 * popup is covered without being listed. What is shown hangs below Popups._parent, which is
 * emptied between popups so that none is taken for the next.
 */
using System.Reflection;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class PopupTemplateTests : PopupFixture
{
    private static readonly NullabilityInfoContext Nullability = new();

    [Fact]
    public void Every_template_can_be_built_shown_and_closed()
    {
        // Logged errors are gathered with the other faults instead of ending the test, so one run
        // reports on every template.
        Game.FailsOnErrors = false;
        var faults = new List<string>();
        foreach (var path in Templates.Paths)
        {
            var said = Game.LogLines.Count;
            // A path that ends in "Restaurant3" gives kitchen 3, and one without such a number
            // gives 1.
            GameSetting.GoTo(1, KitchenOf(path));
            var shown = Templates.Create(path, Popups._parent)!;
            // Looks before the template is shown.
            faults.AddRange(Unwired(shown).Select(field => $"{path}: {field} isn't set"));
            shown.SetActive(true);
            Game.Run(1.5);
            if (CloseButtonOf(shown) is { } close)
            {
                if (!Taps.CanPress(close)) faults.Add($"{path}: its close button can't be pressed");
                else
                {
                    // Silences what opening has started, so a sound that plays after the tap comes
                    // from closing.
                    AudioManage.instance._sound.Stop();
                    Tap(close);
                    if (!AudioManage.instance._sound.IsPlaying) faults.Add($"{path}: closes without a sound");
                }
                Game.Run(2);
                // Closing may destroy the popup or only hide it, and both count.
                if (Alive(shown) && shown.ActiveInHierarchy) faults.Add($"{path}: its close button doesn't close it");
            }
            Popups._parent.DestroyChildren();
            // One more step lets errors from the removal reach the log before the lines since said
            // are collected.
            Game.Step();
            faults.AddRange(Game.LogLines.Skip(said).Select(line => $"{path}: {line}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    // Chests and reward popups open only for rewards, the notice only for something new.
    private static readonly string[] NeedContent =
    [
        "InitBoxReward", "InitBoxRewardSSP", "InitFoodTournamentReward", "InitNotiAchievement", "InitRewardIAP2020Popup", "InitRewardSSP", "InitWelcomeBack",
    ];

    [Fact]
    public void Every_popup_opens()
    {
        GameSetting.GoTo(1, 1);
        var openers = typeof(UIController).GetMethods().Where(static method => method.Name.StartsWith("Init", StringComparison.Ordinal));
        // Methods that need an argument without a default can't be called this way and are left
        // out.
        foreach (var open in openers.Where(static method => method.GetParameters().All(static parameter => parameter.HasDefaultValue)))
        {
            open.Invoke(Popups, [.. open.GetParameters().Select(static parameter => parameter.DefaultValue)]);
            Game.Run(0.5);
            if (open.Name == nameof(UIController.InitLevelScreen)) continue;
            // The name stands on both sides so that a failure tells which popup it was. Those in
            // NeedContent must stay closed here, and a MiniTopbar alone doesn't count as a popup.
            Assert.Equal((open.Name, !NeedContent.Contains(open.Name)), (open.Name, Popups._parent.Children.Any(static shown => shown.Get<MiniTopbar>() == null)));
            Popups._parent.DestroyChildren();
        }
    }

    [Fact]
    public void A_message_says_what_it_was_opened_for()
    {
        Popups.Tell("Storage/Title", "Storage/Damaged");
        Game.Run(0.5);
        Assert.Contains(Localization.Translate("Storage/Damaged"), Popups._parent.GetAll<Label>().Select(static label => label.Text));
    }

    // Kitchens only work in their own restaurant.
    private static int KitchenOf(string path) => int.TryParse(path.Split("Restaurant")[^1], out var restaurant) ? restaurant : 1;

    private static GameObject? CloseButtonOf(GameObject shown) =>
        shown.GetAll<Button>().FirstOrDefault(button => button.Name == Kit.CloseName && button.GameObject.ActiveInHierarchy)?.GameObject;

    /// <summary>
    /// Finds properties whose type says they are never null but which are null all the same. Only
    /// components directly in the namespace Talmoria are examined, not those of Talmoria.Engine.
    /// Value types and indexers are left out, since the first can't be null here and the second
    /// need an argument.
    /// </summary>
    private static IEnumerable<string> Unwired(GameObject root) =>
        from component in root.GetAll<Component>()
        where component.GetType().Namespace == nameof(Talmoria)
        from property in component.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public)
        where property.CanWrite && property.GetIndexParameters().Length == 0 && !property.PropertyType.IsValueType
        where Nullability.Create(property).ReadState == NullabilityState.NotNull && property.GetValue(component) == null
        select $"{component.GetType().Name}.{property.Name}";
}
