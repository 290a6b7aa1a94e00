namespace Talmoria.ContentTool.Sound;

internal enum FilterKind
{
    LowPass,
    HighPass,
    BandPass,
    Peak,
    LowShelf,
    HighShelf,
}
