namespace Talmoria;

/// <summary>An upgrade item of a restaurant; the value is its number in the upgrade table.</summary>
public enum IDITEM
{
    NONE, ID1, ID2, ID3, ID4, ID5, ID6, ID7, ID8, ID9, ID10,
    ID11, ID12, ID13, ID14, ID15, ID16, ID17, ID18, ID19, ID20, ID21,
    ID22, ID23, ID24, ID25, ID26, ID27, ID28, ID29, ID30, ID31,
}
