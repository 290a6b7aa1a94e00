namespace Talmoria.ContentTool.Sound;

internal enum InstrumentKind
{
    Tone,
    Bass,
    Drum,
}
