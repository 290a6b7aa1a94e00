namespace Talmoria.Engine;

/// <summary>A page of an atlas and where its deflated pixels lie in the file.</summary>
public sealed record AtlasPage(int Width, int Height, long Start, int Length);
