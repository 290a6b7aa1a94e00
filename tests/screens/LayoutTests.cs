using System.Globalization;
using Talmoria.Gallery;

namespace Talmoria.Screens.Tests;

/// <summary>Lays out every screen of the gallery and looks for texts and buttons that don't fit.</summary>
public sealed class LayoutTests
{
    private const float Tolerance = 3;
    private const float LeastLetterSize = 12;
    private const float LeastPartOfSize = 0.55f;

    /// <summary>A few views that find most; with TALMORIA_LONG set, every language in both shapes of window.</summary>
    public static TheoryData<string, int, int> Views
    {
        get
        {
            var views = new TheoryData<string, int, int> { { "English", 1440, 720 }, { "German", 1280, 720 }, { "German", 960, 720 }, { "Russian", 1280, 720 }, { "Thai", 960, 720 } };
            if (!LongRun.IsOn) return views;
            var all = new TheoryData<string, int, int>();
            foreach (var language in Localization.Languages)
            {
                all.Add(language, 1280, 720);
                all.Add(language, 960, 720);
            }
            return all;
        }
    }

    [Theory]
    [MemberData(nameof(Views))]
    public void Everything_fits(string language, int width, int height) => Check(static _ => true, [language], width, height);

    [Fact]
    public void Settings_fit_in_every_language() =>
        Check(
            static name => new[] { typeof(SettingControler), typeof(SettingLanguage), typeof(PauseGameControll) }.Select(Templates.PathOf).Contains(name),
            Localization.Languages, 1280, 720);

    [Fact]
    public void What_the_cook_says_keeps_its_size_in_every_language()
    {
        using var game = new HeadlessGame();
        AnyContent.Use();
        var canvas = Scenes.Current.Add("Canvas");
        canvas.Stretch();
        var overlay = TutorialManage.AddTo(canvas);
        var (corner, middle) = (canvas.Area("Corner", -500, -200, 200, 200), canvas.Area("Middle", 0, 0, 700, 400));
        var steps = ConnectDB.Read<List<MyArray>>("MoreTutorialGP")
            .SelectMany(static lesson => lesson.StepTutorial)
            .Select(static step => step.Text)
            .Where(static term => term.Length > 0)
            .Distinct()
            .ToArray();
        var faults = new List<string>();
        foreach (var language in Localization.Languages)
        {
            LanguageChoice.Choose(language);
            foreach (var term in steps)
            {
                foreach (var about in new[] { corner, middle })
                {
                    overlay.SetConversation(default, Localization.Translate(term), false, term, about);
                    var said = overlay.GameObject.GetAll<Label>().First(label => label.Text == Localization.Translate(term));
                    if (said.FittedSize < 0.85f * said.Size) faults.Add($"{language} {term}: letters of {said.FittedSize} in {said.GameObject.Size}");
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData(typeof(EventLeaderboard))]
    [InlineData(typeof(SpinWheel))]
    [InlineData(typeof(SeasonPassControl))]
    public void What_hides_the_map_still_does_in_a_window_that_has_grown(Type popup)
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        AnyContent.Use();
        var exhibit = new Catalogue().All.OfType<TemplateExhibit>().Single(exhibit => exhibit.Name == Templates.PathOf(popup));
        Show.Begin(exhibit, exhibit.States.FirstOrDefault());
        game.Run(1);
        game.Resize(2100, 720);
        game.Run(0.1);
        var ground = GameLoop.All<Image>().Single(static image => image.HidesAllBelow).GameObject;
        var covered = OnCanvas(ground, ground.Rect);
        Assert.True(covered.X <= -Screen.Size.X / 2 && covered.Right >= Screen.Size.X / 2, $"{covered} in {Screen.Size}");
    }

    private static void Check(Predicate<string> isMeant, IEnumerable<string> languages, int width, int height)
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        var faults = new List<string>();
        foreach (var exhibit in new Catalogue().All.OfType<TemplateExhibit>().Where(exhibit => isMeant(exhibit.Name)))
        {
            foreach (var (state, language) in from state in exhibit.States.DefaultIfEmpty(null) from language in languages select (state, language))
            {
                game.Restart(true);
                AnyContent.Use();
                game.Resize(width, height);
                LanguageChoice.Choose(language);
                Show.Begin(exhibit, state);
                game.Run(2);
                faults.AddRange(Faults().Distinct().Select(fault => string.Create(CultureInfo.InvariantCulture, $"{exhibit.Name}:{state} {language}: {fault}")));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<string> Faults()
    {
        var screen = new Rect(-Screen.Size.X / 2, -Screen.Size.Y / 2, Screen.Size.X, Screen.Size.Y);
        var labels = GameLoop.All<Label>().Where(static label => IsShown(label) && label.Text.Length > 0).ToArray();
        foreach (var label in labels)
        {
            var (letters, room) = (label.LettersRect, label.GameObject.Rect);
            if (room.Width > 0 && letters.Width > room.Width + Tolerance || room.Height > 0 && letters.Height > room.Height + Tolerance) yield return $"\"{label.Text}\" is larger than its place: {letters} in {room}";
            else if (label.FittedSize < LeastLetterSize || label.FittedSize < LeastPartOfSize * label.Size) yield return $"\"{label.Text}\" has letters of {label.FittedSize} instead of {label.Size}";
            if (!Contains(screen, OnCanvas(label.GameObject, letters))) yield return $"\"{label.Text}\" leaves the screen: {OnCanvas(label.GameObject, letters)}";
        }
        foreach (var button in GameLoop.All<Button>().Where(static button => button.PressScale != 1 && button.Image is { } image && IsShown(image)))
        {
            var place = OnCanvas(button.GameObject, button.GameObject.Rect);
            if (!Contains(screen, place)) yield return $"button {button.Name} leaves the screen: {place}";
            foreach (var label in labels)
            {
                var text = OnCanvas(label.GameObject, label.LettersRect);
                if (!label.GameObject.IsBelow(button.GameObject) && !button.GameObject.IsBelow(label.GameObject) && Overlap(text, place) > Tolerance)
                {
                    yield return $"\"{label.Text}\" and button {button.Name} overlap";
                }
            }
        }
        for (var i = 0; i < labels.Length; i++)
        {
            for (var k = i + 1; k < labels.Length; k++)
            {
                if (Overlap(OnCanvas(labels[i].GameObject, labels[i].LettersRect), OnCanvas(labels[k].GameObject, labels[k].LettersRect)) > Tolerance)
                {
                    yield return $"\"{labels[i].Text}\" and \"{labels[k].Text}\" overlap";
                }
            }
        }
    }

    // What lies in a list may be scrolled to, and what lies below another popup is out of reach.
    private static bool IsShown(Graphic graphic) =>
        graphic.GameObject.ActiveInHierarchy && graphic.Alpha > 0 && graphic.GameObject.GetInParents<ScrollView>() == null && !IsCovered(graphic.GameObject);

    private static bool IsCovered(GameObject shown)
    {
        var popups = GameLoop.All<Image>().Where(static image => image.Name == "Backdrop").Select(static backdrop => backdrop.GameObject.Parent!).ToArray();
        return popups.Length > 1 && !shown.IsBelow(popups[^1]) && popups.Any(shown.IsBelow);
    }

    private static Rect OnCanvas(GameObject owner, Rect rect)
    {
        var (a, b) = (owner.ToCanvas(new Vector2(rect.X, rect.Y)), owner.ToCanvas(new Vector2(rect.Right, rect.Top)));
        return new Rect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Abs(b.X - a.X), Math.Abs(b.Y - a.Y));
    }

    private static bool Contains(Rect outer, Rect inner) =>
        inner.X >= outer.X - Tolerance && inner.Y >= outer.Y - Tolerance && inner.Right <= outer.Right + Tolerance && inner.Top <= outer.Top + Tolerance;

    // How deep two places reach into each other.
    private static float Overlap(Rect a, Rect b)
    {
        var both = a.Intersect(b);
        return Math.Min(both.Width, both.Height);
    }
}
