namespace Talmoria;

/// <summary>Switches of some buttons.</summary>
public sealed class UnlockButton
{
    public int Open_Button_AdsMap { get; set; }

    public int Open_Button_AdsBalloon { get; set; }

    public int StarterKit { get; set; }

    public int Open_Icon_AdsShop { get; set; }
}
