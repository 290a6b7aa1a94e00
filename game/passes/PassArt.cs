namespace Talmoria;

/// <summary>The pictures that both passes use.</summary>
internal static class PassArt
{
    public const string Folder = "feature/seasonpass1/";
    public const string OfBonus = "feature/bonuspass/";
    public const string Lock = Folder + "ic-lock";
    public const string LockFigure = Folder + "lock";

    /// <summary>How wide the figure of the lock is.</summary>
    public const float LockWidth = 76;

    private const float FrameOfFace = 1.12f;
    private const int UsualFrame = 7;

    /// <summary>How much of a reward there is; a frame, an avatar or a sticker is one of its kind. Hearts bring the room that they need.</summary>
    public static string Count(REWARD_TYPE type, int quantity) => type switch
    {
        >= REWARD_TYPE.FrameGame => "",
        REWARD_TYPE.Heart => $"+{quantity}",
        _ => OfferKit.Count(type, quantity),
    };

    /// <summary>A reward as the player will have it: an avatar in its frame, a sticker, or the picture of its kind.</summary>
    public static GameObject RewardOf(this GameObject parent, REWARD_TYPE type, int number, float x, float y, float size)
    {
        var place = parent.Area("Shown", x, y, size, size);
        switch (type)
        {
            case REWARD_TYPE.Avatar:
                place.Picture($"avatar/AvatarPreview{number}", 0, 0, size * 1.13f);
                place.Picture($"frame/FramePreview{UsualFrame}", 0, 0, size * 1.13f * FrameOfFace);
                break;
            case REWARD_TYPE.FrameGame:
                place.Picture($"frame/FramePreview{number}", 0, 0, size * 1.13f);
                break;
            case REWARD_TYPE.Emoji:
                place.Icon($"sticker/emoji/emoji{number}", 0, 0, size * 1.08f, size * 1.08f);
                break;
            default:
                place.Icon(RewardPictures.Of((int)type), 0, 0, size, size);
                break;
        }
        return place;
    }

    /// <summary>The cook and the dog of the season cheer at both sides of a reward popup.</summary>
    public static GameObject WithFriends(this GameObject popup)
    {
        const int behindTitle = 2;
        const float fromEdge = 128;
        var friends = popup.Area("Friends", 0, 0, 0, 0);
        friends.Stretch();
        friends.Index = behindTitle;
        friends.Add<EFPopupBtn>(static entrance => entrance.ScaleWhenShowPopup = false)
            .OneByOne(0.15f, Corner(0, fromEdge, -372).Figure("characters/cook", "character_loop", 0.62f), Corner(1, -fromEdge, -254).Breathing(Folder + "pu3-ic-dog", 0, 0, 220));
        return popup;

        GameObject Corner(float side, float x, float y)
        {
            var corner = friends.Area("Corner", 0, 0, 0, 0);
            corner.Anchor = new Vector2(side, 0.5f);
            corner.AnchoredPosition = new Vector2(x, y);
            return corner;
        }
    }

    /// <summary>Keeps an element at the same distance from the upper right corner of the screen.</summary>
    public static void KeepInCorner(this GameObject element, float fromRight, float fromTop)
    {
        element.Anchor = Vector2.One;
        element.AnchoredPosition = new Vector2(-fromRight, -fromTop);
    }
}
