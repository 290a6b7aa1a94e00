namespace Talmoria;

/// <summary>The places at the counter, from left to right.</summary>
public enum TypeBar { NONE, BAR1, BAR2, BAR3, BAR4 }
