namespace Talmoria.Levels;

/// <summary>One try of a level: what was reached as a part of the goal, the coins that the player came with, its length, and when it ended, and what the guests felt.</summary>
public sealed record LivedTry(int Level, int Star, bool IsWon, double Reached, int Coins, double Seconds, double Minute, Moods Moods);
