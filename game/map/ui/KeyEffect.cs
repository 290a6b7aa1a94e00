namespace Talmoria;

/// <summary>Brings the key or card of the level just won from its place on the map to the counter.</summary>
public sealed partial class KeyEffect : Component
{
    private const float Duration = 0.4f;

    private Image imgIcon = null!;
    private bool isKey;

    /// <summary>A key or card that waits at a place on the map; it flies when it is switched on.</summary>
    public static KeyEffect Create(GameObject parent, Vector2 position, bool isKey)
    {
        var holder = new GameObject(isKey ? "KeyEffect" : "CardEffect", parent);
        holder.SetActive(false);
        holder.Position = position;
        var icon = holder.Picture(isKey ? "ui/reward/key" : "ui/reward/card", 0, 0, 84);
        return holder.Add<KeyEffect>(effect => (effect.imgIcon, effect.isKey) = (icon, isKey));
    }

    protected override void OnEnable()
    {
        // The map waits for what has started.
        if (!GameSetting.isEffectKeyCard)
        {
            Arrive();
            return;
        }
        StartRoutine(Fly());
        Hurry.While(this);
    }

    private IEnumerator<Wait> Fly()
    {
        var icon = imgIcon.GameObject;
        icon.LocalScale = new Vector2(0.5f);
        imgIcon.Alpha = 0;
        yield return Wait.Seconds(0.05f);
        imgIcon.TweenAlpha(1, 0.15f);
        icon.TweenScale(1.3f, 0.2f);
        Effects.Play("star_landed", icon.Position, GameObject);
        yield return Wait.Seconds(0.2f);
        icon.TweenScale(1, 0.15f);
        yield return Wait.Seconds(0.1f);
        var target = isKey ? TopBarMap.Instance?.imgKey : TopBarMap.Instance?.imgCard;
        if (target == null)
        {
            Arrive();
            yield break;
        }
        icon.Area("Trail", 0, 0, 1, 1).Add<Effect>(trail => trail.DataName = "trail_blue");
        icon.TweenPosition(target.GameObject.Position, Duration).OnDone(Arrive);
    }

    private void Arrive()
    {
        AudioManage.instance.PlayCollectKey();
        if (isKey)
        {
            GameSetting.isShowKey = false;
            TopBarMap.Instance?.PlayAnimationKey();
            foreach (var sight in ManageLevel.Instance?.Sights ?? []) sight.ShowKeys();
        }
        else
        {
            GameSetting.isShowCard = false;
            TopBarMap.Instance?.PlayAnimationCard();
        }
        GameSetting.isEffectKeyCard = false;
        GameObject.Destroy();
    }
}
