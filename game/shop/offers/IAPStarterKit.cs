namespace Talmoria;

/// <summary>Offers two kits for new players. They stay, and can be taken again.</summary>
public sealed class IAPStarterKit : OfferPopup
{
    /// <summary>1 when the map shows the way to it.</summary>
    public static int OpenStarterKit { get; set; }

    public override NamePopups GetNamePopup() => NamePopups.IAPStarterKit;

    protected override string Report => "STARTER_KIT";

    [Template("Prefabs/Starter_Kits")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<IAPStarterKit>("StarterKits", 1120, 440, static (window, popup) =>
        {
            window.Counters(false, true);
            window.Back.Alpha = 0;
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -48);
            window.Entrance.OneByOne(0, StaterKitItem.Create(panel, -284, 1, Tone.Blue, "Shop10"), StaterKitItem.Create(panel, 284, 2, Tone.Purple, "Shop11"));
            panel.Term("Shop/CookForMore", 0, -284, 800, 36, 27, "Plum");
            window.Title("StarterKit/Title", Tone.Orange, 600).GameObject.Parent!.AnchoredPosition += new Vector2(0, 22);
            window.Close(popup.ClosePopup).GameObject.AnchoredPosition = new Vector2(552, 205);
        });
    }

    [OnGameStart]
    private static void Reset() => OpenStarterKit = 0;
}
