namespace Talmoria;

/// <summary>Lets the player choose between the decoration areas.</summary>
public sealed class ChooseDecorate : PopupBase
{
    private const int Areas = 2;

    private GameObject blockClick = null!;

    /// <summary>The cards of the areas.</summary>
    public List<ChooseDecorateItem> lstClone { get; } = [];

    public override NamePopups GetNamePopup() => NamePopups.ChooseDecorate;

    public override int GetPriority() => 5;

    /// <summary>Keeps taps away while an area is entered or fetched.</summary>
    public void SetActiveBlockclick(bool isBlocked) => blockClick.SetActive(isBlocked);

    [Template("Prefabs/ChooseDecorate")]
    private static GameObject Build() => Popup.Window<ChooseDecorate>("ChooseDecorate", 880, 480, static (window, popup) =>
    {
        window.Title("ChooseDecorate/Title", Tone.Green);
        for (var area = 1; area <= Areas; area++) popup.lstClone.Add(ChooseDecorateItem.Create(popup, window.Panel, area, (area - 1.5f) * 410, -22));
        popup.blockClick = new GameObject("Block", window.Panel);
        popup.blockClick.Add<Blocker>();
        popup.blockClick.SetActive(false);
        // Above the block, so that nobody has to wait for a slow server.
        window.Close(popup.Hide);
    });
}
