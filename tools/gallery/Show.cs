namespace Talmoria.Gallery;

/// <summary>Brings one exhibit after the other onto the stage.</summary>
internal static class Show
{
    /// <summary>Shows an exhibit in a fresh scene; the edge on the left stays free.</summary>
    public static void Begin(Exhibit exhibit, string? state, float leftEdge = 0)
    {
        exhibit.Prepare(state ?? exhibit.States.FirstOrDefault());
        if (Scenes.Load(exhibit.Scene) is not { } load) return;
        load.Completed = () =>
        {
            var hall = Scenes.Current.Add("Canvas");
            hall.Stretch();
            // A scene of the game has its own place for popups, with the window before a level.
            var popups = UIController.Instance?._parent ?? UIController.AddTo(hall, STATUSGAME.SceneMap)._parent;
            var stage = new GameObject("Stage", hall);
            stage.Stretch();
            stage.SizeDelta = new Vector2(-leftEdge, 0);
            stage.AnchoredPosition = new Vector2(leftEdge / 2, 0);
            if (popups.Parent == hall) popups.Index = hall.Children.Count;
            exhibit.Show(stage, popups, state ?? exhibit.States.FirstOrDefault());
        };
    }
}
