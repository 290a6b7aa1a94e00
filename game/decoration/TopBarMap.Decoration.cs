namespace Talmoria;

// In the decoration only cards and gems count; they stay in view above the list of missions, since a card flies from there.
public sealed partial class TopBarMap
{
    private void ChangeShowTab()
    {
        // Both keep to their corners, however wide the window becomes.
        Screen.Resized -= Fit;
        foreach (var counter in Counters()) counter.SetActive(false);
        ShowAt(cards.Root, 0);
        ShowAt(gems.Root, 1);
        GameObject.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 10));
    }

    private static void ShowAt(GameObject counter, float side)
    {
        counter.SetActive(true);
        counter.LocalScale = Vector2.One;
        counter.Anchor = new Vector2(side, 1);
        counter.AnchoredPosition = new Vector2(side == 0 ? 105 : -105, RestingHeight);
    }
}
