namespace Talmoria;

/// <summary>The currencies.</summary>
public enum DATA_CURRENCY { COINS, GEMS }
