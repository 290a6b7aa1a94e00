namespace Talmoria;

/// <summary>Gives the label of its parent object one look in English and another one in every other language.</summary>
public sealed class changeFont : Component
{
    private const string English = "English";

    private static readonly Color HeartColor = Color.Parse("#83352E");

    /// <summary>The look in English, then the one in all other languages.</summary>
    public string[] font { get; set; } = ["Ink", "Ink"];

    /// <summary>Whether the label counts the hearts, whose size, colour and place change too.</summary>
    public bool isHeartTopbar { get; set; }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.ChangeLanguage, OnChangeLanguage);

    protected override void OnEnable() => Apply(StoredSettings.GetText(LanguageChoice.Key) == English || Localization.CurrentLanguage == English);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.ChangeLanguage, OnChangeLanguage);

    private void OnChangeLanguage(EventName key, object? data) => Apply(data is true);

    private void Apply(bool isEnglish)
    {
        if (GameObject.Parent is not { } parent || parent.Get<Label>() is not { } label) return;
        label.Style = font[isEnglish ? 0 : 1];
        if (!isHeartTopbar) return;
        label.BestFit = !isEnglish;
        label.Size = isEnglish ? 17 : 32;
        label.Color = isEnglish ? Color.White : HeartColor;
        parent.LocalPosition = parent.LocalPosition with { Y = isEnglish ? 5.7f : 2.7f };
    }
}
