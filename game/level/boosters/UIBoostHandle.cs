/*
 * Switches the icon, padlock and count badge of a booster button for each state it can be in. The
 * methods are static and change only the view they are given, so a caller passes the button it
 * means.
 */
namespace Talmoria;

/// <summary>Three booster buttons that show whether their booster is locked, free, in use or for sale.</summary>
public sealed class UIBoostHandle : Component
{
    public ModelBooster modelItemNoFire = null!;
    public ModelBooster modelItemTimer = null!;
    public ModelBooster modelItemPrice = null!;
    public Picture spriteCheck = null!;

    public static void OnShowLockItem(ModelBooster view) => Show(view, false, true, false);

    /// <summary>
    /// Hands the icon's present state back to Show, so the icon stays as it is while padlock and
    /// badge go.
    /// </summary>
    public static void OnShowUseItem(ModelBooster view) => Show(view, view.imgIcon.GameObject.ActiveSelf, false, false);

    public static void OnShowBuyItem(ModelBooster view)
    {
        view.txtQuantity.GameObject.SetActive(false);
        view.imgQuanity.GameObject.SetActive(true);
    }

    /// <summary>Shows how many there are.</summary>
    public static void OnShowUnUseItem(ModelBooster view, BOOST_TYPE type)
    {
        Show(view, view.imgIcon.GameObject.ActiveSelf, false, true);
        // The number is read from the stored settings, not passed in. Other types get an empty key
        // and keep the text they had.
        var key = type switch
        {
            BOOST_TYPE.BOOST1 => "BossterNofire",
            BOOST_TYPE.BOOST2 => "BossterPrice",
            BOOST_TYPE.BOOST3 => "BossterTimer",
            _ => "",
        };
        if (key.Length > 0) view.txtQuantity.Text = $"{StoredSettings.GetInt(key)}";
    }

    private static void Show(ModelBooster view, bool hasIcon, bool isLocked, bool hasQuantity)
    {
        view.imgIcon.GameObject.SetActive(hasIcon);
        view.imgLock.GameObject.SetActive(isLocked);
        view.imgQuanity.GameObject.SetActive(hasQuantity);
    }
}
