namespace Talmoria;

/// <summary>Everything in a kitchen that answers a tap, except the plates.</summary>
public class ItemClickBase : KitchenThing
{
    /// <summary>The part that it plays in the kitchen.</summary>
    public TypeMovePos TypePos;

    /// <summary>The station that it belongs to.</summary>
    public ClockBase? _clock;

    /// <summary>What moves at a tap.</summary>
    public ItemSpine[] itemSpines = [];

    public Rig[] LstSpine = [];

    /// <summary>The stations that it starts or serves from, in order.</summary>
    public ClockBase[] Lstclock = [];

    /// <summary>The thing that holds the station of this one.</summary>
    public ItemClickBase? _itemClick;

    /// <summary>Seconds within which two taps throw food away.</summary>
    public float delay = 0.5f;

    /// <summary>When the first of the two taps came.</summary>
    public double timeClick;

    /// <summary>The first of the two taps has come.</summary>
    public bool onClick;

    public ItemClickEffect? _clickEffect;

    /// <summary>Two taps throw burnt food away: the second one runs the callback.</summary>
    public virtual void CheckRemoveFood(Action? callBack)
    {
        var isPrepared = Get<OneMoreTap>() != null;
        if (!ManageRestarant.IsSecondTap(ref onClick, ref timeClick, delay) && !isPrepared)
        {
            ManageRestarant.PrepareThrowing(this);
            return;
        }
        onClick = false;
        GameSetting.isItemRecebin = true;
        StoredSettings.Delete("BurnCondition");
        callBack?.Invoke();
    }

    /// <summary>The dish that a tap serves now; 0 when there is none.</summary>
    public virtual int ReadyDish => 0;

    /// <summary>The ready drinks that stand here before a certain one.</summary>
    public int CountReadyGlasses(ClockBase? end)
    {
        var count = 0;
        foreach (var glass in Lstclock)
        {
            if (glass == end) break;
            if (glass.isComplete) count++;
        }
        return count;
    }

    /// <summary>What a tap does.</summary>
    public virtual void RestaurantAction() => _clickEffect?.OnClick();

    public void OnClickSpineBBQ() => PlayClickSpineAnimation();

    public void PlayClickSpineAnimation()
    {
        foreach (var spine in itemSpines) spine.PlayItemClickEffect();
    }

    /// <summary>Squeezes and stretches the thing.</summary>
    public void OnPlayEffect() => GameObject.TweenSequence()
        .Then(GameObject.TweenScale(new Vector2(1.1f, 0.95f), 0.1f))
        .Then(GameObject.TweenScale(new Vector2(1, 1.2f), 0.1f))
        .Then(GameObject.TweenScale(new Vector2(1.1f, 0.95f), 0.1f))
        .Then(GameObject.TweenScale(1, 0.1f));
}
