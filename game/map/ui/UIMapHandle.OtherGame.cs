using System.Globalization;

namespace Talmoria;

// Another game of the house is shown now and then, until the player has gone there.
public sealed partial class UIMapHandle
{
    private const string LastCheckedDateKey = "LastCheckedDate";

    /// <summary>1 once this run of the game has counted.</summary>
    public static int ShowAdsCross { get; set; }

    /// <summary>Whether the player's date is another one than at the last call.</summary>
    public static bool IsNewDay()
    {
        var today = Clock.Now.Date.ToString(CultureInfo.InvariantCulture);
        if (StoredSettings.GetText(LastCheckedDateKey) == today) return false;
        StoredSettings.SetText(LastCheckedDateKey, today);
        StoredSettings.Flush();
        return true;
    }

    private void OfferOtherGame()
    {
        if (ConnectDB.showPopupAdsCross <= 0 || ShowAdsCross != 0) return;
        var save = DataManager.GetInstance().m_DataAdsCross;
        if (IsNewDay()) save.numShowInDayCross = save.numOpenGameAndShow = 0;
        if (save.numShowInDayCross >= ConnectDB.numShowInDayCross || save.showPopupAfterClick >= 1) return;
        save.numOpenGameAndShow++;
        ShowAdsCross = 1;
        if (save.numOpenGameAndShow < ConnectDB.numOpenGameAndShow) return;
        UIController.Instance?.InitAdsCross();
        save.numShowInDayCross++;
        save.numOpenGameAndShow = 0;
        imgOvelay?.SetActive(false);
    }

    [OnGameStart]
    private static void ResetOtherGame() => ShowAdsCross = 0;
}
