namespace Talmoria;

public static partial class IAPControler
{
    /// <summary>Hands a pack over: it costs nothing. What it is worth decides what the next day offers.</summary>
    public static void TakePack(string packKey, Action onTaken)
    {
        onTaken();
        DailyOfferController.PriceDaily += ConnectDB.Read<Dictionary<string, float>>("IAPPrice").GetValueOrDefault(packKey);
        StoredSettings.Flush();
    }
}
