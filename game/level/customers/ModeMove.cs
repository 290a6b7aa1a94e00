namespace Talmoria;

/// <summary>How guests come in: along the counter, or from the street through the doors.</summary>
public enum ModeMove { MOVE_HORIZONTAL, MOVE_OUTDOOR }
