using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

// What somebody does who cares for nothing.
internal sealed partial class RandomVisit
{
    private void Do()
    {
        // Most faults wait in the first half second after something has changed.
        var (before, end) = (Look(), Clock.UnscaledTime + 5 * chance.NextDouble());
        while (Clock.UnscaledTime < end && Look() == before) game.Step();
        game.Run(chance.NextDouble() * chance.NextDouble() / 2);
        var place = new Vector2(chance.Next(-620, 620), chance.Next(-350, 350));
        // Windows lead to other windows, most of all when something in them is tapped.
        var deed = beginning > Beginning.Level && chance.Next(2) == 0 ? 0 : chance.Next(12);
        if (deed < 5 && FindTarget() is { } target) place = target.ToCanvas(target.Rect.Center);
        var thing = $"{HitTest.At(place)?.GameObject.Name} at {place:0}";
        switch (deed)
        {
            case < 6:
                Note($"taps {thing}");
                game.Tap(place);
                if (InputField.Focused != null) game.Type("Spoons");
                break;
            case < 9:
                Note($"drags {thing}");
                game.Drag(place, new Vector2(-2 * place.X, chance.Next(-60, 60)), chance.Next(2, 30));
                break;
            case 9:
                Note("turns the wheel");
                Pointer.Scroll(chance.Next(-3, 4));
                game.Step();
                break;
            case 10:
                Note("presses Escape");
                game.Strike(Key.Escape);
                break;
            default:
                Note("changes the window");
                game.Resize(chance.Next(900, 1700), 720);
                game.Step();
                break;
        }
    }

    private void Note(string deed) => diary.Add($"{Clock.UnscaledTime:0.00} {deed}");

    private GameObject? FindTarget()
    {
        if (TutorialManage.Instance?.GameObject.Find("Catcher") is { ActiveInHierarchy: true } shown && chance.Next(2) == 0) return shown;
        // The levels on the map are many, but more waits behind its houses and buttons, and in what is open.
        IEnumerable<Component> things = chance.Next(5) switch
        {
            0 when ButtonMap.Instance is { } map => map.GameObject.GetAll<Button>(),
            1 when ManageLevel.Instance is { } path => path.Sights,
            1 when DecorateController.Instance is { } garden => garden.lstClone,
            2 or 3 when Layers().Any() => Layers().SelectMany(static layer => layer.GetAll<Button>()),
            _ => [.. GameLoop.All<Button>(), .. GameLoop.All<PressArea>()],
        };
        var all = things.ToArray();
        for (var tries = 0; tries < 12 && all.Length > 0; tries++)
        {
            if (all[chance.Next(all.Length)].GameObject is var thing && Taps.CanPress(thing)) return thing;
        }
        return null;
    }

    // What a player would notice.
    private static int Look()
    {
        var look = new HashCode();
        look.Add(Scenes.Current);
        look.Add(GameSetting.isOnPause);
        if (TutorialManage.Instance is { } lesson) look.Add((lesson.isTutorial, lesson.IsSpeaking, lesson.Pointed, lesson.HoldsTaps));
        foreach (var layer in Layers()) look.Add(layer);
        return look.ToHashCode();
    }
}
