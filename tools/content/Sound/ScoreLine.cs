namespace Talmoria.ContentTool.Sound;

internal readonly record struct ScoreLine(int Number, string Text);
