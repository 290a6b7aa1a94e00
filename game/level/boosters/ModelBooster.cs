namespace Talmoria;

/// <summary>The look of a booster button.</summary>
public sealed record ModelBooster(Label txtQuantity, Image imgBG, Image imgLock, Image imgIcon, Image imgQuanity)
{
    /// <summary>The look of a slot of the kit.</summary>
    public static ModelBooster Of(BoosterSlot slot) => new(slot.Count, slot.Back, slot.Lock, slot.Icon, slot.Badge);

    public void ShowLockBoost(BoosterSprite sprites) => Show(sprites.sprBgLock, false, false);

    /// <summary>Shows how many there are, or a plus when there are none.</summary>
    public void ShowUnlockBoost(BoosterSprite sprites, int quantityBoost)
    {
        Show(sprites.sprBgNotUse, true, true);
        imgQuanity.Picture = quantityBoost < 1 ? sprites.sprCircleAdd : sprites.sprCircleNomal;
        txtQuantity.GameObject.SetActive(quantityBoost > 0);
        txtQuantity.Text = $"{quantityBoost}";
    }

    public void ShowUseBoost(BoosterSprite sprites) => Show(sprites.sprBgUse, true, false);

    /// <summary>Shows that the booster costs nothing for a while.</summary>
    public void ShowUseBoostInfi(BoosterSprite sprites) => Show(sprites.sprBGInfinity, true, false);

    private void Show(Picture back, bool hasIcon, bool hasQuantity)
    {
        imgBG.Picture = back;
        imgIcon.GameObject.SetActive(hasIcon);
        imgLock.GameObject.SetActive(!hasIcon);
        imgQuanity.GameObject.SetActive(hasQuantity);
    }
}
