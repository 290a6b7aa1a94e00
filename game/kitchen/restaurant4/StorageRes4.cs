/*
 * Shows the food on a plate of the burger corner by switching prepared images on and setting their
 * pictures. InitFoodStorage picks the burger or the hot dog by dish number; a burger is one
 * picture, a hot dog is built from layers. The images come from ManageRes4, and a missing one is
 * skipped.
 */
namespace Talmoria;

/// <summary>A plate of the burger corner, for burgers or for hot dogs. What lies on it is always there and only shown or hidden.</summary>
public sealed class StorageRes4 : StorageBase
{
    private const float BurgerScale = 1.1f;

    private static readonly Vector2 BurgerPlace = new(0, 20);

    public GameObject? BunHotDog;
    public Image? BunHogDog1;
    public Image? Sausage;
    public GameObject? Vege;
    public Image? Vege2;
    public Image? Sauce;

    public StorageRes4() => isDestroy = isDisable = true;

    /// <summary>
    /// The caller's callBack is not passed on; the base gets null.
    /// </summary>
    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    /// <summary>Shows a dish, or a bare bun: 0 for burgers, -1 for hot dogs.</summary>
    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        switch (ID)
        {
            case 0: ShowBurger(""); break;
            // Burger pictures count from 1 and dishes from 2, so dish 3 at bun level 1 shows
            // "burger_12".
            case >= 2 and <= 5: ShowBurger($"{ID - 1}"); break;
            case -1 or (>= 6 and <= 9): ShowHotDog(ID); break;
        }
    }

    private static void Show(Image? image, string picture)
    {
        if (image == null) return;
        image.Picture = KitchenContent.Picture(4, picture);
        image.GameObject.SetActive(true);
    }

    private void ShowBurger(string filling)
    {
        if (imgFood == null) return;
        Show(imgFood, $"burger_{GameSetting.Res4_BunBurrger_Up}{filling}");
        // Resets the size to the picture's own before scaling; otherwise each new filling would
        // enlarge the burger by another tenth.
        imgFood.SetNativeSize();
        imgFood.GameObject.Size *= BurgerScale;
        imgFood.GameObject.LocalPosition = BurgerPlace;
        GameSetting.AnimFood(imgFood.GameObject, 0);
    }

    private void ShowHotDog(int dish)
    {
        // Layers are only switched on here, none off, so a bun (-1) keeps showing when the sausage
        // is added.
        BunHotDog?.SetActive(true);
        Show(BunHogDog1, $"bm_{GameSetting.Res4_BunHot_Up}");
        if (dish >= 6) Show(Sausage, $"xx_lv{GameSetting.Res4_HotDog_Up}");
        if (dish is 7 or 9)
        {
            Vege?.SetActive(true);
            // The same pictures as in ConfigFoodRes4: dish 7 has cucumber alone, dish 9 has it
            // with ketchup.
            Show(Vege2, dish == 7 ? "rau2" : "rau1");
            Vege2?.SetNativeSize();
        }
        if (dish is 8 or 9) Sauce?.GameObject.SetActive(true);
        if (ObjFood != null) GameSetting.AnimFood(ObjFood, 0);
    }
}
