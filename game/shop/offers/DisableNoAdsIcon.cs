namespace Talmoria;

/// <summary>Shows that ads can be left out, as long as the player sees any.</summary>
public sealed class DisableNoAdsIcon : Component
{
    private EventAnswers answers = null!;

    protected override void OnWake()
    {
        answers = new EventAnswers((EventName.DisableNoAdsIcon, Refresh));
        answers.Listen();
    }

    protected override void OnEnable() => Refresh();

    protected override void OnDestroy() => answers.Stop();

    private void Refresh() => GameObject.SetActive(NoAdsController.IsWanted);
}
