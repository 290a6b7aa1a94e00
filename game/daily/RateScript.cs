namespace Talmoria;

/// <summary>Asks whether the player, who has won some levels and is back, likes the game. Whoever has answered isn't asked again.</summary>
public sealed partial class RateScript : PopupBase
{
    private const string Answered = "Rate";
    private const string LastAsked = "RateAsked";
    private const string Due = "RateDue";
    private const int Stars = 5;

    private readonly List<GameObject> animRate = [];
    private bool isDecided;

    /// <summary>The player has won enough to be asked.</summary>
    public static bool IsDue
    {
        get => StoredSettings.Has(Due);
        set
        {
            if (value) StoredSettings.SetInt(Due, 1);
            else StoredSettings.Delete(Due);
        }
    }

    /// <summary>The player hasn't answered yet, and wasn't asked within a day.</summary>
    public static bool MayAsk => !StoredSettings.Has(Answered) && Moments.Left(StoredSettings.GetText(LastAsked), TimeSpan.FromDays(1)) == TimeSpan.Zero;

    // Only who has just come back, and found the game good enough to win a round.
    [MapPopup(MapMoment.News, 50)]
    private static bool Ask()
    {
        if (!MapPace.IsFirstRound || !IsDue || !MayAsk || !GameConstan.HasInternet()) return false;
        UIController.Instance?.Open<RateScript>();
        return true;
    }

    /// <summary>Leads to the page where players rate the game; without one the player is thanked.</summary>
    public void Rate()
    {
        if (isDecided || IsPending(HideComplete)) return;
        AudioManage.instance.PlayButtonClick();
        if (!UIController.RequireInternet()) return;
        MyFirebaseTracking.TrackRate45();
        if (GameConstan.URL_UPDATE.Length > 0)
        {
            Services.Device.OpenLink(GameConstan.URL_UPDATE);
            Finish();
        }
        else
        {
            Thank();
        }
    }

    /// <summary>Lets the player write to us.</summary>
    public void SendEmail()
    {
        if (isDecided || IsPending(HideComplete)) return;
        MyFirebaseTracking.TrackRate13();
        AudioManage.instance.PlayButtonClick();
        Finish();
        if (UIController.RequireInternet()) FeedbackMail.Open();
    }

    public void NoThanks() => HideComplete();

    public void HideRate() => HideComplete();

    public override void Hide() => HideComplete();

    protected override void OnEnable()
    {
        IsDue = isDecided = false;
        StoredSettings.SetText(LastAsked, Moments.Now);
    }

    protected override void OnStart() => StartRoutine(DelayAnimRate());

    [Template("UI/Gameplay/Rate")]
    private static GameObject Build() => Popup.Window<RateScript>("Rate", 640, 390, (window, rate) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -104);
        window.Title("Rate/Title");
        window.Head("feature/popup/rate", 400);
        window.Close(rate.HideRate);
        for (var i = 0; i < Stars; i++) rate.animRate.Add(panel.Picture("ui/star", (i - (Stars - 1) / 2f) * 84, 94, 76).GameObject);
        panel.Term("Rate/Text", 0, 14, 540, 80, 26);
        panel.WideButton("Setting/Rate", FeedbackMail.IsOn ? -140 : 0, -70, 250, click: rate.Rate);
        if (FeedbackMail.IsOn) panel.WideButton("Setting/Feedback", 140, -70, 250, Tone.Orange, click: rate.SendEmail);
        panel.WideButton("Rate/Later", 0, -145, 200, Tone.Grey, 50, Kit.Closing(rate.NoThanks));
    });

    // Without a place to answer, the will counts for the deed.
    private void Thank()
    {
        UIController.Instance?.InitPopupWarning(3, GameObject, Localization.Translate("Setting/Thanks"), new Vector2(0, 50), 1);
        DataUtils.SetString(Answered, "OK");
        Delay(HideComplete, 1.5f);
    }

    private void Finish()
    {
        DataUtils.SetString(Answered, "OK");
        HideComplete();
    }

    private void HideComplete()
    {
        if (isDecided) return;
        isDecided = true;
        base.Hide();
    }

    private IEnumerator<Wait> DelayAnimRate()
    {
        foreach (var star in animRate) star.LocalScale = Vector2.Zero;
        foreach (var star in animRate)
        {
            star.TweenScale(1, 0.35f).Ease(Ease.OutBack).RealTime();
            yield return Wait.Real(0.1f);
        }
        yield return Wait.Real(2);
        foreach (var star in animRate)
        {
            star.TweenScale(1.2f, 0.15f).RealTime().OnDone(() => star.TweenScale(1, 0.15f).RealTime());
            yield return Wait.Real(0.1f);
        }
    }
}
