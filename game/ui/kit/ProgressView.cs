namespace Talmoria;

/// <summary>A framed bar and the text on it.</summary>
public sealed record ProgressView(ProgressBar Bar, Image Fill, Label Text);
