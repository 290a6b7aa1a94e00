namespace Talmoria;

// How a building site becomes a restaurant: the building springs up out of the site behind a ribbon, and the ribbon is cut.
public sealed partial class ResMap
{
    private const float TimeToCut = 0.3f;

    private static readonly (float Scale, float Time)[] Spring = [(1.15f, 0.3f), (0.95f, 0.15f), (1.05f, 0.15f), (1, 0.3f)];

    private bool isOpening;

    public override bool IsOpening => isOpening;

    /// <summary>Opens this restaurant when the event names it and its keys are there.</summary>
    public void AnimNewRes(EventName eventName, object? payload)
    {
        if (payload is not int restaurant || restaurant != id || isOpening || !dicRestaurant.TryGetValue(id, out var row) || !KeyLock.CanOpen(row)) return;
        isOpening = true;
        ManageLevel.Instance?.Gate.HideMarks();
        StartRoutine(Rise());
        Hurry.For(this, Spring.Sum(static step => step.Time) + TimeToCut);
    }

    public override void Foresee()
    {
        if (KeyLock.IsOpen(id)) return;
        progress.Root.SetActive(false);
        Dream($"map/res{id}");
    }

    private IEnumerator<Wait> Rise()
    {
        var size = GameObject.LocalScale;
        var site = BuildingSite();
        AudioManage.instance.PlayFireSound();
        AudioManage.instance.PlayCalpCut();
        var ribbon = Khaitruong.Create(GameObject.Parent!, look, GameObject.LocalPosition);
        progress.Root.SetActive(false);
        ShowFigure(look.open);
        GameObject.LocalScale = Vector2.Zero;
        foreach (var (scale, time) in Spring)
        {
            GameObject.TweenScale(size * scale, time);
            yield return Wait.Seconds(time);
            if (!Alive(site)) continue;
            site.Destroy();
            ribbon.Playeffect();
        }
        yield return Wait.Seconds(TimeToCut);
        // What the player has opened meanwhile comes first.
        yield return Wait.Until(static () => MapCourse.HasRoom);
        ribbon.ClickbtnKhaitruong();
        // Until the ribbon is cut, another tap would open it once more.
        yield return Wait.Until(() => KeyLock.IsOpen(id));
        isOpening = false;
    }

    // Stands behind the building until that hides it.
    private GameObject BuildingSite()
    {
        var site = new GameObject("Site", GameObject.Parent) { LocalPosition = GameObject.LocalPosition, LocalScale = GameObject.LocalScale, Index = GameObject.Index };
        site.Add<Rig>(rig => (rig.DataName, rig.StartingAnimation, rig.TakesTaps) = (MapThing.NameOf(look.build), "idle", false));
        return site;
    }
}
