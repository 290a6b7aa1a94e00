namespace Talmoria.Levels;

/// <summary>
/// One try of a level: what was reached as a part of the goal, the coins that the player came with, its length, and when it ended, what the guests felt,
/// how many of them were still to be served when the goal was reached, and whether more guests or time had to help at the end.
/// </summary>
public sealed record LivedTry(int Level, int Star, bool IsWon, double Reached, int Coins, double Seconds, double Minute, Moods Moods, int ToGo, bool WasHelped);
