namespace Talmoria;

/// <summary>The stickers of the chat: three sets for all, and one that players collect.</summary>
internal static class Stickers
{
    public const int Sets = 4;
    public const int Collected = 4;

    private const int InSet = 8;
    private const int InCollection = 13;

    public static int CountOf(int set) => set switch { >= 1 and < Collected => InSet, Collected => InCollection, _ => 0 };

    /// <summary>The picture of a sticker; null when there is none of these numbers.</summary>
    public static string? PictureOf(int set, int sticker) =>
        sticker < 1 || sticker > CountOf(set) ? null : set == Collected ? $"sticker/emoji/emoji{sticker}" : $"sticker/sticker_{set}/sticker_{sticker}";

    /// <summary>Whether the player may send it.</summary>
    public static bool IsOwned(int set, int sticker) => set != Collected || DataManager.GetInstance().m_DataCurrency.GetDataEmoji(sticker) == "owned" || IsOwnedLongSince(sticker);

    // The first six go by names of their own in older saves.
    private static bool IsOwnedLongSince(int sticker)
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        return sticker switch
        {
            1 => wallet.Emoji_puppy_1,
            2 => wallet.Emoji_puppy_2,
            3 => wallet.Emoji_puppy_3,
            4 => wallet.Emoji_SSP2_1,
            5 => wallet.Emoji_SSP2_2,
            6 => wallet.Emoji_SSP2_3,
            _ => "",
        } == "owned";
    }
}
