namespace Talmoria;

/// <summary>What a player is expected to like.</summary>
public enum PredictionRemote
{
    DEFAULT,
    MORE_ADS,
    MORE_IAP,
}
