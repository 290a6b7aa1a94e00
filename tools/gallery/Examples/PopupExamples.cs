namespace Talmoria.Gallery;

/// <summary>Popups of the popup framework with something in them.</summary>
internal static class PopupExamples
{
    [Example("Prefabs/UIWarning", "Above")]
    private static void Above(GameObject toast) => Warn(toast, 3, 105);

    [Example("Prefabs/UIWarning", "Below")]
    private static void Below(GameObject toast) => Warn(toast, 2, -105);

    private static void Warn(GameObject toast, int type, float height)
    {
        toast.SetActive(true);
        toast.Get<UIWarningHandle>()!.ShowWarning(type, toast.Parent!, Localization.Translate("Social/UNEXPECTED_ERROR_MSG"), new Vector2(0, height), 60);
    }
}
