namespace Talmoria;

/// <summary>A title with a play button: all its parts slide into place, and away again when the button is pressed.</summary>
public class UILoadingHandle : Component
{
    private const float LogoIdleDelay = 1.367f;

    /// <summary>Where the parts come from and where they stand.</summary>
    public Vector2 startCharPos = new(-1142, -415);

    public Vector2 startLogoPos = new(-3, 500);
    public Vector2 startPlayPos = new(0, -658);
    public Vector2 startLikePos = new(0, -857);
    public Vector2 endCharPos = new(-397, -415);
    public Vector2 endPlayPos = new(0, -85);
    public Vector2 endLikePos = new(0, -209);

    public Rig animationLogo { get; set; } = null!;

    public GameObject rectCharacter { get; set; } = null!;

    public GameObject rectLogo { get; set; } = null!;

    public GameObject rectPlay { get; set; } = null!;

    /// <summary>The small buttons, at the same place: one leads to the social network, one tells that the player likes the game.</summary>
    public GameObject rectFB { get; set; } = null!;

    public GameObject rectLike { get; set; } = null!;

    public Button btnPlay { get; set; } = null!;

    private bool HasSmallButtons => rectLike.ActiveSelf || rectFB.ActiveSelf;

    /// <summary>Lets the parts come in, one after the other.</summary>
    public void OnShowEffect() => rectPlay.TweenAnchoredPosition(endPlayPos, 0.5f).Ease(Ease.OutBack).OnDone(() =>
    {
        this.InvokeSafe(PlayLogo, 0.5f);
        if (!HasSmallButtons)
        {
            OnPlayCharacterAnimation(null);
            return;
        }
        rectLike.TweenAnchoredPosition(endLikePos, 0.4f).Ease(Ease.OutBack).OnDone(() => OnPlayCharacterAnimation(null));
        rectFB.TweenAnchoredPosition(endLikePos, 0.4f);
    });

    /// <summary>Lets them leave; the play button works once.</summary>
    public void OnClickPlayButton()
    {
        OnLockButtons();
        rectPlay.Get<UIEffectButton>()?.OnDestroyEffect();
        rectPlay.TweenScale(1.1f, 0.2f);
        rectPlay.TweenAnchoredPosition(startPlayPos, 0.8f).Ease(Ease.InBack);
        rectLogo.TweenAnchoredPosition(startLogoPos, 0.8f).Ease(Ease.InBack).Delay(0.3f);
        rectCharacter.TweenAnchoredPosition(startCharPos, 0.8f).Ease(Ease.InBack).Delay(0.4f);
        foreach (var small in new[] { rectFB, rectLike })
        {
            if (small.ActiveSelf) small.TweenAnchoredPosition(startLikePos, 0.8f).Ease(Ease.OutBack).Delay(0.8f);
        }
    }

    public void OnPlayCharacterAnimation(Action? callBack) => rectCharacter.TweenAnchoredPosition(endCharPos, 0.9f).Ease(Ease.OutBack).OnDone(() => callBack?.Invoke());

    public void OnLockButtons() => btnPlay.Interactable = false;

    public void OnSettingButtons() => btnPlay.Click += OnClickPlayButton;

    /// <summary>Lets the play button work after a moment.</summary>
    public IEnumerator<Wait> EnablePlayButton()
    {
        yield return Wait.Seconds(0.7f);
        btnPlay.Interactable = true;
    }

    /// <summary>Shows the logo, which moves by itself after a while.</summary>
    public void ShowLogo()
    {
        rectLogo.SetActive(true);
        this.InvokeSafe(PlayLogo, LogoIdleDelay);
    }

    private void PlayLogo() => animationLogo.TimeScale = 1;
}
