namespace Talmoria.Engine;

/// <summary>A page of an atlas and where its packed pixels lie in the file: bands of rows, one after the other, each told by its end.</summary>
public sealed record AtlasPage(int Width, int Height, long Start, int[] Ends);
