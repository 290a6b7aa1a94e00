namespace Talmoria.Engine;

/// <summary>A corner of a triangle: place on the canvas, place in the texture, premultiplied colour (0xAABBGGRR).</summary>
public readonly record struct Vertex(Vector2 Position, Vector2 Uv, uint Color);
