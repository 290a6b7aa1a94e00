namespace Talmoria;

// Offers and the piggy bank.
public sealed partial class ButtonMap
{
    public static MapButton PiggyBank() => new(MapEdge.Left, 50, "piggy_bank", static () => UIController.Instance?.InitPiggyBank())
    {
        Template = "Prefab/PiggyBank/PiggyPopup",
        Level = GameSetting.LEVEL_UNLOCK_PIGGY_BANK,
    };

    public static MapButton StarterKit() => new(MapEdge.Left, 60, "starter_kit", static () => UIController.Instance?.InitPopupStarter_Kits())
    {
        Template = "Prefabs/Starter_Kits",
        Level = GameSetting.LEVEL_UNLOCK_STARTER_KITS,
    };
}
