namespace Talmoria.ContentTool.Sound;

/// <summary>One note for an instrument. Velocity runs from 0 to 1; a previous frequency above 0 means that the player slides on from there.</summary>
internal readonly record struct Note(double Frequency, double Duration, double Velocity, double PreviousFrequency, RandomStream Chance);
