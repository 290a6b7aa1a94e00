namespace Talmoria;

/// <summary>The last gift of a season; guests cheer beside it.</summary>
public sealed class LastGiftSSP : PassGift
{
    private const float Width = 268;
    private const float SizeOfGuests = 0.5f;

    internal static LastGiftSSP Create(GameObject content, PassScreen screen, LastGiftSSPData data) => content.Area("LastGift", 0, 0, 210, 300).Add<LastGiftSSP>(gift =>
    {
        gift.Draw(screen, data.ID, ConnectDB.Season.LastGift, Width);
        foreach (var (guest, place) in new[] { ("characters/girl", new Vector2(186, -140)), ("characters/grandpa", new Vector2(284, -132)) })
        {
            gift.GameObject.Area("Guest", place.X, place.Y, 1, 1).Figure(guest, "happy", SizeOfGuests);
        }
    });
}
