namespace Talmoria;

/// <summary>Where a guest is heading.</summary>
public enum Target { GOTOBAR, PAYMENT, DONTSERVE, COMPLETE, START }
