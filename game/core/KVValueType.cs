namespace Talmoria;

/// <summary>The kind of a value that was written down as text.</summary>
public enum KVValueType
{
    INT,
    FLOAT,
    STRING,
}
