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
        Type("lost");
        Taps.Press(field);
        Step(2);
        Type("Anna");
        Strike(Key.Enter);
        Type("lost");
        Assert.Equal("Anna", field.Text);
        Assert.Equal(["changed Anna", "submitted Anna", "ended Anna"], heard);
    }

    [Fact]
    public void EditingWorksOnWholeLettersWithinTheLimit()
    {
        field.Focus();
        Type("ab👩‍🍳c");
        Strike(Key.Left);
        Strike(Key.Back);
        Assert.Equal("abc", field.Text);
        Strike(Key.Home);
        Strike(Key.Delete);
        Assert.Equal("bc", field.Text);
        Strike(Key.End);
        // Eight of the ten units that are left, for the third cook would need five more.
        Type("123👩‍🍳👩‍🍳");
        Assert.Equal("bc123👩‍🍳", field.Text);
        Strike(Key.Left, Key.LeftShift);
        Strike(Key.Left, Key.LeftShift);
        Type("!");
        Assert.Equal("bc12!", field.Text);
    }

    [Fact]
    public void SelectionIsCopiedCutAndPasted()
    {
        field.Text = "soup";
        field.Focus();
        Strike(Key.A, Key.LeftControl);
        Strike(Key.X, Key.LeftControl);
        Assert.Equal("", field.Text);
        Assert.Equal("soup", Clipboard.Text);
        Clipboard.Text = "two\nlines";
        Strike(Key.V, Key.LeftControl);
        Assert.Equal("two lines", field.Text);
    }

    [Fact]
    public void KeysReachNothingElseWhileTheFieldHasFocus()
    {
        var game = Box("Game", 0, 200, 50, 50).Add<Image>();
        BackKey.Push(game, () => heard.Add("back"));
        var watcher = Box("Watcher", 0, 0, 1, 1).Add<KeyWatcher>();
        field.Focus();
        Strike(Key.M);
        Strike(Key.Escape);
        Assert.Equal(0, watcher.Seen);
        Assert.Equal(["ended "], heard);
        Strike(Key.Escape);
        Assert.Equal(["ended ", "back"], heard);

        field.Focus();
        Tap(new Vector2(0, 200));
        Assert.False(field.IsFocused);
    }

    private sealed class KeyWatcher : Component
    {
        public int Seen { get; private set; }

        protected override void OnFrame()
        {
            if (Keys.IsPressed(Key.M)) Seen++;
        }
    }

    private void Type(string text)
    {
        Keys.Type(text);
        Step();
    }

    private void Strike(Key key, Key held = Key.None)
    {
        Keys.Press(held);
        Keys.Press(key);
        Keys.Release(key);
        Step();
        Keys.Release(held);
        Step();
    }
}
