namespace Talmoria;

/// <summary>The kinds of packs that a chest can show.</summary>
public enum PACK_IAP
{
    GEMS_PACK1,
    GEMS_PACK2,
    GEMS_PACK3,
    GEMS_PACK4,
    GEMS_PACK5,
    GEMS_PACK6,
    STARTERPACK,
    SPECIAL_OFFER,
    COMBO_PACK1,
    COMBO_PACK2,
    COMBO_PACK3,
    COMBO_PACK4,
    STARTERKIT1,
    STARTERKIT2,
    STARTERKIT3,
    STARTERKIT4,
    STARTERKIT5,
    STARTERKIT6,
    BUNDLE1,
    BUNDLE2,
    BUNDLE3,
    BUNDLE4,
    BUNDLE5,
    BUNDLE6,
    HELPERPACK,
    COMBO_PACK5,
    COMBO_PACK6,
    PIGGYBANK,
}
