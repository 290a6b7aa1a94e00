namespace Talmoria;

/// <summary>Lets popups leave as they came: a picture of them shrinks and fades while the game goes on; one that fills the screen only fades. When the next one opens meanwhile, the screen stays dark.</summary>
public static class PopupExit
{
    private const float Duration = 0.15f;
    private const float SmallestSize = 0.7f;
    private const string Sheet = "Backdrop";

    /// <summary>Hides a popup that comes back later.</summary>
    public static void Hide(GameObject popup)
    {
        Show(popup);
        popup.SetActive(false);
    }

    /// <summary>Leaves the picture of a popup that is about to go. On the way to another scene it stays until the cover has closed over it.</summary>
    public static void Show(GameObject popup)
    {
        if (UIController.Instance is not { _leaving: { } leaving } popups || !popup.ActiveInHierarchy || !popup.IsBelow(popups._parent)) return;
        // A window on a window leaves in front of that one.
        var stage = popup.Parent == popups._parent ? WindowBelow(popup) ?? leaving : popup.Parent!;
        if (LoadingNew.Instance is { isStartLoading: true })
        {
            Afterimage.Of(popup, stage);
            return;
        }
        // What fades on a popup that fills the screen is no part of its own.
        if (popup.Find(Popup.Stand) is not { } stand || stand.Get<Afterimage>() != null)
        {
            FadeOut(Afterimage.Of(popup, stage));
            return;
        }
        if (popup.Find(Sheet) is { } backdrop) FadeOut(Afterimage.Of(backdrop, stage));
        var panel = Afterimage.Of(stand, stage);
        panel.GameObject.TweenScale(SmallestSize, Duration).RealTime().Ease(Ease.InQuad);
        FadeOut(panel);
    }

    /// <summary>How dark the backdrops of leaving popups still keep the screen, from 0 to 1. The caller takes over from them.</summary>
    public static float TakeDarkness()
    {
        if (UIController.Instance is not { _leaving: { } leaving } popups) return 0;
        var sheets = popups._parent.Children.Append(leaving).SelectMany(static stage => stage.Children).Where(static left => left.Name == Sheet && left.Get<Afterimage>() != null).ToList();
        foreach (var sheet in sheets) sheet.Destroy();
        return sheets.Select(static sheet => sheet.Get<Afterimage>()!.Alpha).DefaultIfEmpty().Max();
    }

    private static GameObject? WindowBelow(GameObject popup) =>
        popup.Parent!.Children.Take(popup.Index).LastOrDefault(static other => other.ActiveSelf && other.Get<PopupBase>() is { IsAside: false });

    private static void FadeOut(Afterimage image) => image.TweenAlpha(0, Duration).RealTime().OnDone(image.GameObject.Destroy);
}
