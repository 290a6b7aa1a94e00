namespace Talmoria;

/// <summary>A named value.</summary>
public sealed record KeyValueObj(string key, string value, KVValueType type = KVValueType.STRING);
