namespace Talmoria;

/// <summary>The dish that a picture shows; see <see cref="DishNumber"/>.</summary>
public enum IDFOOD
{
    ID1, ID2, ID3, ID4, ID5, ID6, ID7, ID8, ID9, ID10, ID11, ID12,
    NONE, ID13, ID14, ID15, ID16, ID17, ID18, ID19, ID20, ID21, ID22, ID23,
    ID24, ID25, ID26, ID27, ID28, ID29, ID30, ID31, ID32, ID33, ID34, ID35,
    ID36, ID37, ID38, ID39, ID40, ID41, ID42, ID43, ID44, ID45,
}
