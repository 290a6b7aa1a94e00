namespace Talmoria.Engine.Tests;

public sealed class UiInputFieldTests : UiFixture
{
    private readonly InputField field;
    private readonly List<string> heard = [];

    public UiInputFieldTests()
    {
        field = Box("Field", 0, 0, 200, 40).Add<InputField>();
        field.MaxLength = 12;
        field.Changed = text => heard.Add("changed " + text);
        field.Submitted = text => heard.Add("submitted " + text);
        field.EndEdit = text => heard.Add("ended " + text);
    }

    [Fact]
    public void PlayerWritesAndSubmits()
    {
        Game.Type("lost");
        Taps.Press(field);
        Step(2);
        Game.Type("Anna");
        Game.Strike(Key.Enter);
        Game.Type("lost");
        Assert.Equal("Anna", field.Text);
        Assert.Equal(["changed Anna", "submitted Anna", "ended Anna"], heard);
    }

    [Fact]
    public void EditingWorksOnWholeLettersWithinTheLimit()
    {
        field.Focus();
        Game.Type("ab👩‍🍳c");
        Game.Strike(Key.Left);
        Game.Strike(Key.Back);
        Assert.Equal("abc", field.Text);
        Game.Strike(Key.Home);
        Game.Strike(Key.Delete);
        Assert.Equal("bc", field.Text);
        Game.Strike(Key.End);
        // Eight of the ten units that are left, for the third cook would need five more.
        Game.Type("123👩‍🍳👩‍🍳");
        Assert.Equal("bc123👩‍🍳", field.Text);
        Game.Strike(Key.Left, Key.LeftShift);
        Game.Strike(Key.Left, Key.LeftShift);
        Game.Type("!");
        Assert.Equal("bc12!", field.Text);
    }

    [Fact]
    public void AWordThatIsBeingChosenStandsAtTheCaretAndKeepsTheKeysUntilItIsTyped()
    {
        var line = Box("Text", 0, 0, 200, 40, field.GameObject).Add<TenUnitLetters>();
        field.Label = line;
        field.Text = "私は。";
        field.Focus();
        Game.Strike(Key.Left);
        Keys.Compose("かがく");
        Game.Strike(Key.Enter);
        Assert.Equal(("私はかがく。", "私は。", true), (line.Text, field.Text, field.IsFocused));
        Assert.Equal(Screen.ToPixel(new Vector2(-50, 0)).X, field.CaretPlace.X, 1f);
        Keys.Compose("");
        Game.Type("科学");
        Assert.Equal(("私は科学。", "私は科学。"), (line.Text, field.Text));
        Keys.Compose("か");
        Game.Step();
        field.Unfocus();
        Assert.Equal("私は科学。", line.Text);
    }

    [Fact]
    public void SelectionIsCopiedCutAndPasted()
    {
        field.Text = "soup";
        field.Focus();
        Game.Strike(Key.A, Key.LeftControl);
        Game.Strike(Key.X, Key.LeftControl);
        Assert.Equal("", field.Text);
        Assert.Equal("soup", Clipboard.Text);
        Clipboard.Text = "two\nlines";
        Game.Strike(Key.V, Key.LeftControl);
        Assert.Equal("two lines", field.Text);
    }

    // On a slow machine the keys come up in the frame in which the other one is struck, and the next letters are there, too.
    [Fact]
    public void SelectingAllReplacesTheTextHoweverQuicklyTheKeysComeUp()
    {
        field.Text = "soup";
        field.Focus();
        Keys.Press(Key.LeftControl);
        Game.Step();
        Keys.Press(Key.A);
        Keys.Release(Key.A);
        Keys.Release(Key.LeftControl);
        Keys.Type("hot");
        Game.Step();
        Assert.Equal("hot", field.Text);
        Game.Type("ter");
        Assert.Equal("hotter", field.Text);
    }

    [Fact]
    public void LettersOfTheRightAltKeyAreWrittenAndNoCommands()
    {
        field.Text = "soup";
        field.Focus();
        Keys.Press(Key.LeftControl);
        Keys.Press(Key.RightAlt);
        Keys.Press(Key.A);
        Keys.Type("ą");
        Game.Step();
        Assert.Equal("soupą", field.Text);
    }

    [Fact]
    public void ControlMovesAndDeletesWholeWords()
    {
        field.Text = "two hot soups";
        field.Focus();
        Game.Strike(Key.Left, Key.LeftControl);
        Game.Strike(Key.Back, Key.LeftControl);
        Assert.Equal("two soups", field.Text);
        Game.Strike(Key.Right, Key.LeftControl);
        Game.Strike(Key.Home);
        Game.Strike(Key.Delete, Key.LeftControl);
        Assert.Equal("soups", field.Text);
        Game.Strike(Key.Back, Key.LeftControl);
        Game.Strike(Key.Left, Key.LeftControl);
        Assert.Equal("soups", field.Text);
    }

    [Fact]
    public void KeysReachNothingElseWhileTheFieldHasFocus()
    {
        var game = Box("Game", 0, 200, 50, 50).Add<Image>();
        BackKey.Push(game, () => heard.Add("back"));
        var watcher = Box("Watcher", 0, 0, 1, 1).Add<KeyWatcher>();
        field.Focus();
        Game.Strike(Key.M);
        Game.Strike(Key.Escape);
        Assert.Equal(0, watcher.Seen);
        Assert.Equal(["ended "], heard);
        Game.Strike(Key.Escape);
        Assert.Equal(["ended ", "back"], heard);

        field.Focus();
        Tap(new Vector2(0, 200));
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void FieldThatAWindowOffersLeavesTheWindowItsKeys()
    {
        BackKey.Push(Box("Window", 0, 200, 50, 50).Add<Image>(), () => heard.Add("back"));
        field.Focus();
        Keys.Press(Key.F11);
        Game.Step();
        Assert.True(Keys.IsPressed(Key.F11));
        Game.Strike(Key.Escape);
        // A button beside the field is how the player begins to write.
        field.SelectAll();
        Game.Strike(Key.Escape);
        Assert.Equal(["back", "ended ", "ended "], heard);
    }

    [Fact]
    public void LongTextMovesWithTheCaretAndAClickFindsItsLetter()
    {
        var line = Box("Text", 0, 0, 200, 40, field.GameObject).Add<TenUnitLetters>();
        field.Label = line;
        field.MaxLength = 0;
        field.Focus();
        Game.Type(new string('a', 40));
        Assert.Equal(-202, line.GameObject.LocalPosition.X);
        Tap(new Vector2(-50, 0));
        Game.Type("b");
        Assert.Equal(25, field.Text.IndexOf('b'));
        Game.Strike(Key.Home);
        Assert.InRange(line.GameObject.LocalPosition.X, 0, 2);
    }

    private sealed class TenUnitLetters : Component, ITextLine
    {
        public string Text { get; set; } = "";

        public bool ReadsTags { get; set; }

        public bool Wraps { get; set; }

        public float LineHeight => 20;

        public float CaretAt(int index) => GameObject.Rect.X + index * 10;

        public int LetterAt(float x) => (int)MathF.Round((x - GameObject.Rect.X) / 10);
    }

    private sealed class KeyWatcher : Component
    {
        public int Seen { get; private set; }

        protected override void OnFrame()
        {
            if (Keys.IsPressed(Key.M)) Seen++;
        }
    }
}
