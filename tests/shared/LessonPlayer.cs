using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Does what lessons ask for, by real taps.</summary>
public static class LessonPlayer
{
    private const double LongestStep = 15;

    /// <summary>The player has had all lessons, and has seen what opens once.</summary>
    public static void KnowAll()
    {
        var names = typeof(PlayerPrefKey)
            .GetFields()
            .Select(static field => (string)field.GetValue(null)!)
            .Where(static key => key.StartsWith("TUT", StringComparison.OrdinalIgnoreCase));
        foreach (var key in names.Append("Tutorial11")) DataManager.GetInstance().SetTutorial(key, 1);
        SeenPopups.Remember();
    }

    /// <summary>Taps where the running lesson wants it; false when none runs.</summary>
    public static bool Tap()
    {
        if (TutorialManage.Instance is not { isTutorial: true } overlay) return false;
        if (SelectOptionController.Instance is { } looks && !MapCourse.IsCovered(looks.GameObject)) Choose(looks);
        else if (overlay.GameObject.Find("Catcher") is { ActiveInHierarchy: true } catcher && Taps.CanPress(catcher)) Taps.Press(catcher);
        else
        {
            var place = overlay.Pointed != null ? overlay.GameObject.Find("Catcher")!.Position : new Vector2(0, 300);
            Pointer.Press(place);
            Pointer.Release(place);
        }
        return true;
    }

    // Tries another look than the one that is shown, and takes it.
    private static void Choose(SelectOptionController looks)
    {
        var next = looks.IsTried ? looks.btnChoose.GameObject : looks.GameObject.GetAll<Button>().ElementAt(looks.Option % 3).GameObject;
        if (Taps.CanPress(next)) Taps.Press(next);
    }

    // The light place is a little larger than the thing in it.
    private static bool HidesWhatIsMeant(TutorialManage overlay)
    {
        const float Margin = 16;
        if (overlay.GameObject.Find("Conversation") is not { ActiveInHierarchy: true } bubble || overlay.Pointed == null || overlay.GameObject.Find("Catcher") is not { } place)
        {
            return false;
        }
        var (apart, room) = (Vector2.Abs(bubble.AnchoredPosition - place.AnchoredPosition), (bubble.Size + place.Size) / 2 - new Vector2(Margin));
        return apart.X < room.X && apart.Y < room.Y;
    }

    /// <summary>Follows the lesson that runs to its end or until the cook says something, and fails at a step that doesn't move on; gives what the cook said.</summary>
    public static List<string> Follow(HeadlessGame game, string until = "")
    {
        var said = new List<string>();
        var (step, since) = ("", Clock.UnscaledTime);
        while (TutorialManage.Instance is { isTutorial: true } overlay)
        {
            var text = overlay.GameObject.Find("Conversation") is { ActiveInHierarchy: true } bubble ? bubble.GetInChildren<Label>()!.Text : "";
            var now = $"\"{text}\" at {overlay.GameObject.Find("Catcher")!.AnchoredPosition}";
            if (now != step) (step, since) = (now, Clock.UnscaledTime);
            if (text.Length > 0 && !said.Contains(text)) said.Add(text);
            if (until.Length > 0 && text.EndsWith(Localization.Translate(until), StringComparison.Ordinal)) break;
            Assert.False(HidesWhatIsMeant(overlay), $"the cook hides what she speaks of: {now}");
            Assert.True(Clock.UnscaledTime - since < LongestStep, $"the lesson stands still: {step}, after {string.Join(" / ", said)}");
            Tap();
            game.Run(0.7);
        }
        return said;
    }
}
