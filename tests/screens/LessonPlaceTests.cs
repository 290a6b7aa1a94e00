using Talmoria.Gallery;

namespace Talmoria.Screens.Tests;

/// <summary>The cook speaks beside what she speaks of, and hides nothing that the player reads meanwhile.</summary>
public sealed class LessonPlaceTests
{
    private const double LongestLesson = 30;
    private const double Step = 0.25;

    /// <summary>So far she may reach into a line of text or a face.</summary>
    private const float Tolerance = 6;

    /// <summary>A guest's face, from the foot.</summary>
    private static readonly Rect Face = new(-70, 210, 140, 130);

    public static TheoryData<string, int, int> Views => new() { { "English", 1280, 720 }, { "German", 1366, 768 }, { "German", 960, 720 }, { "Russian", 960, 720 } };

    [Theory]
    [MemberData(nameof(Views))]
    public void She_hides_no_text_and_no_face_of_an_open_window(string language, int width, int height)
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        var map = new Catalogue().All.OfType<MapExhibit>().First();
        var faults = new List<string>();
        foreach (var level in MapExhibit.LevelsWithLesson)
        {
            game.Restart(true);
            AnyContent.Use();
            game.Resize(width, height);
            LanguageChoice.Choose(language);
            Show.Begin(map, MapExhibit.LessonOf(level));
            var hasSpoken = false;
            for (var time = 0.0; time < LongestLesson; time += Step)
            {
                game.Run(Step);
                if (TutorialManage.Instance is not { IsSpeaking: true } overlay || overlay.GameObject.Find("Conversation") is not { } bubble || bubble.WorldScale.X < 0.99f)
                {
                    continue;
                }
                hasSpoken = true;
                faults.AddRange(Hidden(overlay, bubble).Select(hidden => $"{level}: \"{bubble.GetInChildren<Label>()!.Text}\" hides {hidden}"));
            }
            Assert.True(hasSpoken, $"the lesson of level {level} doesn't begin");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    [Fact]
    public void In_her_shop_she_hides_none_of_the_things_that_she_may_recommend()
    {
        using var game = new HeadlessGame { FailsOnErrors = false };
        var shop = new Catalogue().All.OfType<TemplateExhibit>().Single(static exhibit => exhibit.Name == Templates.PathOf(typeof(UpgradeController)));
        for (var restaurant = 1; restaurant <= 8; restaurant++)
        {
            game.Restart(true);
            AnyContent.Use();
            Show.Begin(shop, shop.States.First(state => state.StartsWith($"Restaurant {restaurant}", StringComparison.Ordinal)));
            game.Run(1);
            var kitchen = UpgradeController.Instance!;
            var overlay = TutorialManage.AddTo(kitchen.GameObject.Parent!);
            overlay.SetConversation(Vector2.Zero, Localization.Translate("Tut/Upgrade_1"), false, about: kitchen.LstItemUpgrade[0].GameObject);
            game.Run(1);
            var bubble = overlay.GameObject.Find("Conversation")!;
            Assert.False(overlay.IsCookSeen);
            foreach (var thing in kitchen.LstItemUpgrade.SelectMany(static tile => new[] { tile.GameObject, tile.ObjRecomemend }))
            {
                Assert.False(Reaches(OnCanvas(bubble, bubble.Rect), OnCanvas(thing, thing.Rect)), $"{thing.Parent!.Name} of restaurant {restaurant}");
            }
        }
    }

    private static IEnumerable<string> Hidden(TutorialManage overlay, GameObject bubble)
    {
        Rect[] places = overlay.IsCookSeen ? [OnCanvas(bubble, bubble.Rect), OnCanvas(bubble.Find("Face")!, bubble.Find("Face")!.Rect)] : [OnCanvas(bubble, bubble.Rect)];
        // The shop fills the screen; there only its ways on have to stay in view.
        foreach (var popup in UIController.Instance!._parent.Children.Where(static popup => popup.ActiveSelf && popup.Get<ShopController>() == null))
        {
            foreach (var label in popup.GetAll<Label>().Where(static label => label.GameObject.ActiveInHierarchy && label.Alpha > 0 && label.Text.Length > 0))
            {
                if (places.Any(place => Reaches(place, OnCanvas(label.GameObject, label.LettersRect)))) yield return $"\"{label.Text}\"";
            }
            foreach (var guest in popup.GetAll<Rig>().Where(static rig => rig.Name == "Guest" && rig.GameObject.ActiveInHierarchy))
            {
                if (places.Any(place => Reaches(place, OnCanvas(guest.GameObject, Face)))) yield return "a guest's face";
            }
        }
    }

    private static bool Reaches(Rect place, Rect other) => place.Intersect(other) is var both && both.Width > Tolerance && both.Height > Tolerance;

    private static Rect OnCanvas(GameObject owner, Rect rect)
    {
        var (a, b) = (owner.ToCanvas(new Vector2(rect.X, rect.Y)), owner.ToCanvas(new Vector2(rect.Right, rect.Top)));
        return new Rect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Abs(b.X - a.X), Math.Abs(b.Y - a.Y));
    }
}
