namespace Talmoria.ContentTool.Sound;

/// <summary>A note as it is really played; time in seconds from the beginning of the song.</summary>
internal readonly record struct PlayedNote(double Start, double Duration, double Frequency, double Velocity, double PreviousFrequency = 0);
