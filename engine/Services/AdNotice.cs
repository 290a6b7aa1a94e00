namespace Talmoria.Engine;

/// <summary>What happens while a video ad is shown. The reward always comes before the close.</summary>
public enum AdNotice
{
    Failed,
    Opened,
    Started,
    Ended,
    Rewarded,
    Closed,
}
