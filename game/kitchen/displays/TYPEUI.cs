namespace Talmoria;

/// <summary>How the picture of a kitchen item is drawn.</summary>
public enum TYPEUI { NONE, SPINE, SPRITE }
