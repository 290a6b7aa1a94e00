namespace Talmoria;

/// <summary>How an element of a popup arrives.</summary>
public enum MoveType
{
    MoveLeftToRight,
    MoveRightToLeft,
    MoveUpToDown,
    MoveDownToUp,
    None,
    Scale,
    Show,
    MoveLeftToRNoScale,
    MoveRightToLNoScale,
    MoveUptoDNocale,
    MoveDownToUNoscale,
    Rotion,
    FaceIn_Out,
    PageScrollLeftR,
    PageScrollRighttL,
    PageScrollUptD,
    PageScrollDowtU,
    ShowAndScale,
}
