namespace Talmoria;

/// <summary>Lets a thing drift around its place for ever.</summary>
public sealed class AnimFly : Component
{
    private static readonly Vector2[] Ways = [new(100, 50), new(150, 100), new(-50, 75), new(-150, 50), new(-100, 50), new(0, 50), new(-150, 100), new(-100, 150)];

    /// <summary>Seconds of one drift.</summary>
    public float timeFly = 15;

    private Vector2[] posrandom = [];

    /// <summary>Begins to drift around the present place, never above a height.</summary>
    public void SetPosRanDom(float highest = float.PositiveInfinity)
    {
        posrandom = [.. Ways.Select(way => GameObject.LocalPosition + way).Select(place => place with { Y = Math.Min(place.Y, highest) })];
        Anim();
    }

    public void Anim() => GameObject.TweenLocalPosition(posrandom[Chance.Range(0, posrandom.Length)], timeFly).Ease(Ease.Linear).OnDone(Anim);
}
