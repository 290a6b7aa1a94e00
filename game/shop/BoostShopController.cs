namespace Talmoria;

/// <summary>Sells boosters and nothing else. In a level it leads back to the map.</summary>
public sealed class BoostShopController : PopupBase
{
    public void closeButton()
    {
        Hide();
        UIGameplayManager.Instance?.CheckBackMap();
    }

    [Template("Prefabs/BoostShop")]
    private static GameObject Build() => Popup.Window<BoostShopController>("BoostShop", 1180, 530, static (window, shop) =>
    {
        window.Counters(true, true);
        window.Panel.AnchoredPosition = new Vector2(0, -72);
        window.Title("Shop/TabBoost", Tone.Blue, 600).GameObject.Parent!.AnchoredPosition += new Vector2(0, 20);
        window.Entrance.OneByOne(0, ItemShopBoost.CreateAll(window.Panel.Scroll(0, -6, 1120, 470, true).Content));
        window.Close(shop.closeButton);
    });
}
