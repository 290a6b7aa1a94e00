/*
 * Keeps in the save which avatars, frames and emojis the player has, one text entry for each.
 * Items given by a name of their own have a property with a fixed key, while the numbered ones
 * share a key pattern that ends in the id. OwnsAvatar and OwnsFrame join both kinds: they let the
 * first ids through, then look at the numbered entry, then at the named one that belongs to the
 * id.
 */
namespace Talmoria;

// The avatars, frames and emojis of the player: "owned", or empty.
public sealed partial class DataCurrency
{
    /// <summary>
    /// This text is itself stored in saves and compared exactly, so changing it would make items
    /// that players already have count as not owned.
    /// </summary>
    private const string Owned = "owned";

    public string FrameAvarDefaul
    {
        get => GetString("FrameDefaul");
        set => SetString("FrameDefaul", value);
    }

    public string Frame_puppy
    {
        get => GetString("Frame_puppy");
        set => SetString("Frame_puppy", value);
    }

    /// <summary>
    /// The key is spelled differently from the property, and the key is what finds the stored
    /// value, so renaming the property is harmless but changing the key is not. OwnsAvatar reads
    /// this one for id 4.
    /// </summary>
    public string Avartar_puppy_1
    {
        get => GetString("Avatar_puppy_1");
        set => SetString("Avatar_puppy_1", value);
    }

    public string Avartar_puppy_2
    {
        get => GetString("Avatar_puppy_2");
        set => SetString("Avatar_puppy_2", value);
    }

    public string Avartar_puppy_3
    {
        get => GetString("Avatar_puppy_3");
        set => SetString("Avatar_puppy_3", value);
    }

    public string Emoji_puppy_1
    {
        get => GetString("Emoji_puppy_1");
        set => SetString("Emoji_puppy_1", value);
    }

    public string Emoji_puppy_2
    {
        get => GetString("Emoji_puppy_2");
        set => SetString("Emoji_puppy_2", value);
    }

    public string Emoji_puppy_3
    {
        get => GetString("Emoji_puppy_3");
        set => SetString("Emoji_puppy_3", value);
    }

    public string Frame_SSP2
    {
        get => GetString("Frame_SSP2");
        set => SetString("Frame_SSP2", value);
    }

    /// <summary>
    /// OwnsAvatar asks for this one and the next two under ids 7 to 9.
    /// </summary>
    public string Avartar_SSP2_1
    {
        get => GetString("Avatar_SSP2_1");
        set => SetString("Avatar_SSP2_1", value);
    }

    public string Avartar_SSP2_2
    {
        get => GetString("Avatar_SSP2_2");
        set => SetString("Avatar_SSP2_2", value);
    }

    public string Avartar_SSP2_3
    {
        get => GetString("Avatar_SSP2_3");
        set => SetString("Avatar_SSP2_3", value);
    }

    public string Emoji_SSP2_1
    {
        get => GetString("Emoji_SSP2_1");
        set => SetString("Emoji_SSP2_1", value);
    }

    public string Emoji_SSP2_2
    {
        get => GetString("Emoji_SSP2_2");
        set => SetString("Emoji_SSP2_2", value);
    }

    public string Emoji_SSP2_3
    {
        get => GetString("Emoji_SSP2_3");
        set => SetString("Emoji_SSP2_3", value);
    }

    /// <summary>Whether the player may wear an avatar. The first two are everybody's, the third is the picture of the social network; seasons have given others by names of their own.</summary>
    public bool OwnsAvatar(int id) => id is >= 1 and <= 3 || GetDataAvt(id) == Owned || id switch
    {
        4 => Avartar_puppy_1,
        5 => Avartar_puppy_2,
        6 => Avartar_puppy_3,
        7 => Avartar_SSP2_1,
        8 => Avartar_SSP2_2,
        9 => Avartar_SSP2_3,
        _ => "",
    } == Owned;

    /// <summary>Whether the player may wear a frame; the first one is everybody's.</summary>
    public bool OwnsFrame(int id) => id == 1 || GetDataFrame(id) == Owned || id switch
    {
        2 => Frame_puppy,
        3 => Frame_SSP2,
        _ => "",
    } == Owned;

    /// <summary>
    /// Looks only at the numbered entry: id 1 reads Emoji_SSP_1, not Emoji_puppy_1 or Emoji_SSP2_1.
    /// </summary>
    public string GetDataEmoji(int id) => GetString($"Emoji_SSP_{id}");

    public void SetDataEmoji(int id) => SetString($"Emoji_SSP_{id}", Owned);

    /// <summary>
    /// OwnsAvatar(5) reads Avt_SSP_5 here first and turns to Avartar_puppy_2 only if that isn't
    /// "owned".
    /// </summary>
    public string GetDataAvt(int id) => GetString($"Avt_SSP_{id}");

    public void SetDataAvt(int id) => SetString($"Avt_SSP_{id}", Owned);

    /// <summary>Takes an avatar away.</summary>
    public void SetDefauft(int id) => SetString($"Avt_SSP_{id}", "");

    public string GetDataFrame(int id) => GetString($"Frame_SSP{id}");

    /// <summary>
    /// The key has no underscore before the number, unlike those of avatars and emojis. From id 4
    /// on, this entry alone decides in OwnsFrame.
    /// </summary>
    public void SetDataFrame(int id) => SetString($"Frame_SSP{id}", Owned);

    /// <summary>Takes a frame away.</summary>
    public void SetDefauftFrame(int id) => SetString($"Frame_SSP{id}", "");
}
