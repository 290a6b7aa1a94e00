namespace Talmoria;

public sealed partial class UIMapHandle
{
    [MapPopup(MapMoment.News, -10)]
    private static bool CheckUpdateAvailable()
    {
        if (!GameSetting.isUpdateAvailable || StoredSettings.Has(UpdateAvailable.Answered)) return false;
        UIController.Instance?.InitUpdateAvailable();
        return true;
    }
}
