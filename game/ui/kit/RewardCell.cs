namespace Talmoria;

/// <summary>A small card that shows a reward and how many of it there are.</summary>
public sealed record RewardCell(GameObject Root, Image Back, Image Icon, Label Count);
