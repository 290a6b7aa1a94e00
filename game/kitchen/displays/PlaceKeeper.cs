namespace Talmoria;

/// <summary>Something pretty on a place of the counter that is still free. It hops away when the place is needed.</summary>
public sealed class PlaceKeeper : KitchenThing
{
    /// <summary>The upgrade items that need the place, and their level.</summary>
    public Dictionary<int, int> Until = [];

    private bool leaves;

    /// <summary>An upgrade item opens: leaves if it needs the place.</summary>
    public void MakeRoom(int item)
    {
        if (leaves || !Until.TryGetValue(item, out var level) || LevelOf(item) < level) return;
        leaves = true;
        var size = GameObject.LocalScale;
        GameObject.TweenSequence()
            .Then(GameObject.TweenScale(size * new Vector2(1.1f, 0.86f), 0.08f))
            .Then(GameObject.TweenScale(size * new Vector2(0.92f, 1.1f), 0.1f))
            .Then(GameObject.TweenScale(size * 0.3f, 0.12f));
        GameObject.TweenLocalPosition(GameObject.LocalPosition + new Vector2(0, 0.6f), 0.22f).Ease(Ease.OutQuad).Delay(0.08f).OnDone(Vanish);
    }

    private void Vanish()
    {
        Effects.Play("place_free", GameObject.Position, GameObject.Parent!);
        GameObject.SetActive(false);
    }
}
