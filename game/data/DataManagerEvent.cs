namespace Talmoria;

/// <summary>Tells who wants to know that the player's coins or gems have changed.</summary>
public static class DataManagerEvent
{
    public static event Action<DATA_CURRENCY, int>? onCurrencyChange;

    public static void RaiseCurrencyEvents(DATA_CURRENCY type, int delta) => onCurrencyChange?.Invoke(type, delta);

    [OnGameStart]
    private static void Reset() => onCurrencyChange = null;
}
