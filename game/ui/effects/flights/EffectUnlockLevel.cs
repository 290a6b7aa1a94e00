namespace Talmoria;

/// <summary>Carries what has opened a level to it, also while the game stands still.</summary>
public sealed class EffectUnlockLevel : Component
{
    private const float Size = 0.25f;

    /// <summary>Shrinks, goes to a place and shows what waits there.</summary>
    public void OnMove(Vector2 pos, GameObject Obj)
    {
        AudioManage.instance.PlayButtonNormalClick();
        GameObject.TweenSequence()
            .Then(GameObject.TweenScale(Size, 0.2f))
            .Then(GameObject.TweenPosition(pos, 0.5f))
            .RealTime()
            .OnDone(() =>
            {
                Obj.SetActive(true);
                GameObject.Destroy();
            });
    }
}
