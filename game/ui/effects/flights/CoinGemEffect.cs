namespace Talmoria;

/// <summary>The picture of a reward that goes to its counter, also while the game stands still, and is back at its place when it is shown again.</summary>
public sealed class CoinGemEffect : Component
{
    private const float HighJump = 2.5f * Screen.UnitsPerWorld;
    private const float LowJump = 0.5f * Screen.UnitsPerWorld;
    private const float ZoomTime = 0.85f;

    private Vector2 _localPosition;
    private Vector2 _localScale = Vector2.One;

    public Label? txtNumber;

    /// <summary>What fades.</summary>
    public Image? Icon;

    /// <summary>Called when a flight ends, for the panel that shows the picture to close itself.</summary>
    public Action? Landed;

    public void OnClickEffect(GameObject target) => Move(target);

    public void JumpEffect(GameObject point_1, GameObject? point_2) => Jumple(point_1, point_2);

    /// <summary>Goes to a target; a popup that has shown the reward closes.</summary>
    public void Move(GameObject _target) => GameObject.TweenPosition(_target.Position, 0.5f).RealTime().OnDone(() =>
    {
        foreach (var popup in GameLoop.All<PopupBase>().Where(static popup => popup.GetNamePopup() is NamePopups.GroupRewardIAP or NamePopups.UnlockNewWorld).ToList()) popup.Hide();
        Land();
    });

    /// <summary>Jumps to a target; or goes to a first one and jumps on to the second.</summary>
    public void Jumple(GameObject _Target1, GameObject? _Target2)
    {
        if (_Target2 == null) Jump(_Target1, HighJump).OnDone(Land);
        else GameObject.TweenPosition(_Target1.Position, 1).RealTime().OnDone(() => Jump(_Target2, LowJump));
    }

    /// <summary>Shrinks on the way to a target.</summary>
    public void MoveWithSpeed(float speed, GameObject _target)
    {
        GameObject.TweenPosition(_target.Position, speed).RealTime().OnDone(Land);
        SetZoome(ZoomTime);
    }

    /// <summary>Rises or sinks to a height and fades.</summary>
    public void FadEffect(float y)
    {
        GameObject.TweenLocalY(y, 0.5f).RealTime();
        Icon?.TweenAlpha(0, 0.75f).RealTime().OnDone(() =>
        {
            Icon.Alpha = 1;
            Land();
        });
    }

    /// <summary>Shrinks and is gone.</summary>
    public void SetZoome(float time) => GameObject.TweenScale(0.6f, time).RealTime().OnDone(() =>
    {
        Rest();
        GameObject.LocalScale = _localScale;
    });

    protected override void OnEnable() => (_localPosition, _localScale) = (GameObject.LocalPosition, GameObject.LocalScale);

    private Tween Jump(GameObject target, float height)
    {
        SetZoome(ZoomTime);
        return GameObject.TweenJump(target.Position, height, 1).RealTime();
    }

    private void Land()
    {
        Landed?.Invoke();
        Rest();
    }

    private void Rest()
    {
        GameObject.SetActive(false);
        GameObject.LocalPosition = _localPosition;
    }
}
