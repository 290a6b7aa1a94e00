namespace Talmoria.Engine.Tests;

public sealed class UiPointerTests : UiFixture
{
    private readonly List<string> heard = [];

    [Fact]
    public void TapReachesTheTopmostElementOnly()
    {
        var button = MakeButton("Play", 0, 0);
        new GameObject("Label", button) { Size = new Vector2(20) }.Add<Image>();
        Taps.Press(button);
        Step(2);
        Assert.Equal(["Play"], heard);

        var cover = Box("Cover", 900, 0, 10, 10);
        cover.Add<Blocker>().Click = () => heard.Add("Cover");
        Assert.Contains("\"Cover\" covers it", Assert.Throws<InvalidOperationException>(() => Taps.Press(button)).Message);
        Tap(Vector2.Zero);
        Assert.Equal(["Play", "Cover"], heard);

        cover.Add<CanvasGroup>().TakesTaps = false;
        Tap(Vector2.Zero);
        Assert.Equal(["Play", "Cover", "Play"], heard);

        // A popup that is about to grow from nothing is nowhere yet.
        MakeButton("Popup", 0, 0).LocalScale = Vector2.Zero;
        Tap(Vector2.Zero);
        Assert.Equal("Play", heard[^1]);
    }

    [Fact]
    public void DisabledButtonsAndGroupsCatchTapsWithoutAnswering()
    {
        MakeButton("Below", 0, 0);
        var window = Box("Window", 0, 0, 300, 300);
        var button = MakeButton("Above", 0, 0, window);
        var group = window.Add<CanvasGroup>();
        group.Interactable = false;
        Tap(Vector2.Zero);
        group.Interactable = true;
        button.Get<Button>()!.Interactable = false;
        Tap(Vector2.Zero);
        Assert.Empty(heard);
        button.Get<Button>()!.Interactable = true;
        Tap(Vector2.Zero);
        Assert.Equal(["Above"], heard);
    }

    [Fact]
    public void ListenersAreCalledInOrderAndOneFaultStopsNone()
    {
        var button = MakeButton("First", 0, 0).Get<Button>()!;
        Game.FailsOnErrors = false;
        button.Click += () => throw new InvalidOperationException("broken listener");
        button.Click += Second;
        Taps.Press(button);
        Step(2);
        Assert.Equal(["First", "Second"], heard);
        button.Click -= Second;
        Taps.Press(button);
        Step(2);
        Assert.Equal(["First", "Second", "First"], heard);

        void Second() => heard.Add("Second");
    }

    [Fact]
    public void ClickNeedsPressAndReleaseOnTheSameElement()
    {
        MakeButton("Left", -200, 0);
        MakeButton("Right", 200, 0);
        Drag(new Vector2(-200, 0), new Vector2(400, 0));
        Assert.Empty(heard);
        Drag(new Vector2(-220, 0), new Vector2(40, 0));
        Assert.Equal(["Left"], heard);
    }

    [Fact]
    public void DragInsideAScrollViewScrollsInsteadOfClicking()
    {
        var view = MakeView();
        var row = MakeButton("Row", 0, 350, view.Content);
        var watched = row.Add<PressArea>();
        watched.DragBegan = () => heard.Add("drag");
        watched.Up = () => heard.Add("up");
        Drag(Vector2.Zero, new Vector2(0, 100));
        Assert.Equal(["drag", "up"], heard);
        Assert.InRange(view.Offset.Y, 95, 130);
        Step(200);
        var rest = view.Offset.Y;
        Assert.True(rest > 110, "the view goes on after the release");
        Step(10);
        Assert.Equal(rest, view.Offset.Y);
    }

    [Fact]
    public void ScrollViewComesBackFromBeyondItsEdges()
    {
        var view = MakeView();
        Pointer.Press(Vector2.Zero);
        Step();
        Pointer.Move(new Vector2(0, -150));
        Step();
        Assert.InRange(view.Offset.Y, -100, -40);
        Pointer.Release(new Vector2(0, -150));
        Step(120);
        Assert.Equal(0, view.Offset.Y, 3);
        Pointer.Scroll(-100);
        Step(120);
        Assert.Equal(700, view.Offset.Y, 3);
        view.Content.Size = new Vector2(300, 400);
        Step(120);
        Assert.Equal(100, view.Offset.Y, 3);
    }

    [Fact]
    public void WhatIsClippedAwayTakesNoTaps()
    {
        var view = MakeView();
        var row = MakeButton("Row", 0, 100, view.Content);
        Step();
        Assert.False(Taps.CanPress(row));
        view.JumpTo(new Vector2(0, 250));
        Assert.True(Taps.CanPress(row));
    }

    [Fact]
    public void BarsBesideThePictureTakeNoTaps()
    {
        Screen.Resize(800, 1000);
        MakeButton("Waiting", 0, 400);
        Tap(Screen.FromPixel(new Vector2(400, 170)));
        Assert.Empty(heard);
    }

    [Fact]
    public void EscapeGoesToTheNewestVisibleOwner()
    {
        var game = Box("Game", 0, 0, 10, 10).Add<Image>();
        var popup = Box("Popup", 0, 0, 10, 10).Add<Image>();
        BackKey.Push(game, () => heard.Add("pause"));
        BackKey.Push(popup, () => popup.GameObject.Destroy());
        BackKey.Push(Box("Covered", 0, 0, 10, 10).Add<Image>(), () => heard.Add("covered"), static () => false);
        Game.Strike(Key.Escape);
        Assert.False(Alive(popup));
        Assert.Empty(heard);
        Game.Strike(Key.Escape);
        Assert.Equal(["pause"], heard);
        game.GameObject.SetActive(false);
        Game.Strike(Key.Escape);
        Assert.Equal(["pause"], heard);
    }

    [Fact]
    public void WhileTheGameStandsStillForACardOnlyTheCardAnswers()
    {
        var below = MakeButton("Play", -200, 0);
        BackKey.Push(below.Get<Button>()!, () => heard.Add("pause"));
        Pointer.Press(new Vector2(-200, 0));
        Step();
        var card = Box("Card", 0, 0, 300, 300);
        GameLoop.HaltedBy = card;
        Pointer.Release(new Vector2(-200, 0));
        Step();
        Tap(new Vector2(-200, 0));
        Game.Strike(Key.Escape);
        Assert.Empty(heard);
        Taps.Press(MakeButton("Close", 0, 0, card));
        Step(2);
        Assert.Equal(["Close"], heard);
        card.Destroy();
        Tap(new Vector2(-200, 0));
        Game.Strike(Key.Escape);
        Assert.Equal(["Close", "Play", "pause"], heard);
    }

    [Fact]
    public void PressedButtonReturnsToItsSizeUnlessTheGameHasScaledIt()
    {
        var button = MakeButton("Play", 0, 0);
        Pointer.Press(Vector2.Zero);
        Step();
        Assert.Equal(0.95f, button.LocalScale.X, 3);
        Step(10);
        Assert.Equal(1, button.LocalScale.X);
        Pointer.Release(Vector2.Zero);
        Pointer.Press(Vector2.Zero);
        Step(2);
        button.LocalScale = new Vector2(2);
        Step(10);
        Assert.Equal(2, button.LocalScale.X);
    }

    [Fact]
    public void ButtonHiddenWhileItIsHeldComesBackReleased()
    {
        var button = MakeButton("Play", 0, 0);
        button.Get<Button>()!.PressedPicture = Pictures.Missing;
        Step();
        Pointer.Press(Vector2.Zero);
        Step();
        Assert.Same(Pictures.Missing, button.Get<Image>()!.StandIn);
        button.SetActive(false);
        Pointer.Release(Vector2.Zero);
        Step();
        button.SetActive(true);
        Step();
        Assert.Null(button.Get<Image>()!.StandIn);
    }

    private GameObject MakeButton(string name, float x, float y, GameObject? parent = null)
    {
        var box = Box(name, x, y, 100, 60, parent);
        box.Add<Image>();
        box.Add<Button>().Click = () => heard.Add(name);
        return box;
    }

    private static ScrollView MakeView()
    {
        var view = Box("View", 0, 0, 300, 300).Add<ScrollView>();
        view.Content.Size = new Vector2(300, 1000);
        return view;
    }
}
