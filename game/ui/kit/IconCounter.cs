namespace Talmoria;

/// <summary>A dark pill with a picture at its left end, a number, and perhaps a plus button at its right end.</summary>
public sealed record IconCounter(GameObject Root, Image Icon, Label Text, Button? Plus);
