/*
 * Tells the player of storage trouble at most once per controller, on the map and outside a
 * tutorial.
 */
namespace Talmoria;

public sealed partial class GameController
{
    private bool hasToldTrouble;

    // Said once, where nothing else is going on.
    private void TellTrouble()
    {
        if (hasToldTrouble || StoredSettings.Trouble is StorageTrouble.None || GameSetting.STATUSGAME != STATUSGAME.SceneMap || TutorialManage.Instance is { isTutorial: true }) return;
        if (UIController.Instance is not { } popups) return;
        // Set only once popups exist; until then a later frame tries again.
        hasToldTrouble = true;
        popups.Tell("Storage/Title", StoredSettings.Trouble == StorageTrouble.NothingStored ? "Storage/NotStored" : "Storage/Damaged");
    }
}
