namespace Talmoria;

/// <summary>What a level can ask for: goals, and things that must not happen.</summary>
public enum LEVEL_TYPE { NONE, COIN, LIKE, DISH, NO_BURN, NO_RECYLE, NO_CUSTOMER_LEAVE, COMBO }
