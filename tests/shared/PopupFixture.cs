using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A game with an empty scene that can open popups.</summary>
public abstract class PopupFixture : IDisposable
{
    protected PopupFixture() => Begin();

    protected HeadlessGame Game { get; } = new();

    protected UIController Popups { get; private set; } = null!;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Fills the scene of a game that has just started.</summary>
    protected void Begin()
    {
        AnyContent.Use();
        var canvas = Scenes.Current.Add("Canvas");
        canvas.Stretch();
        Popups = UIController.AddTo(canvas, STATUSGAME.SceneMap);
    }

    /// <summary>The newest popup.</summary>
    protected GameObject Newest => Popups._parent.Children[^1];

    protected void Tap(GameObject target)
    {
        Taps.Press(target);
        Game.Step(2);
    }

    protected void Tap(Component target) => Tap(target.GameObject);
}
