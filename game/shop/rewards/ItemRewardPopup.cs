namespace Talmoria;

/// <summary>A card that shows one reward and how much of it there is.</summary>
public class ItemRewardPopup : Component
{
    private const string ProfileContent = "social";

    /// <summary>Height of a card as part of its width.</summary>
    private const float Proportion = 1.15f;

    public Image Icon { get; private set; } = null!;

    public Label txtNumber { get; private set; } = null!;

    /// <summary>The minutes of infinite hearts.</summary>
    public Label txtHeart { get; private set; } = null!;

    public REWARD_TYPE Type { get; set; }

    /// <summary>Fades the whole card.</summary>
    public CanvasGroup Group { get; private set; } = null!;

    /// <summary>Shows the picture of a reward; frames, avatars and stickers are chosen by their number.</summary>
    public Picture SetIcon(REWARD_TYPE Type, int idAvtFrame)
    {
        var picture = Type switch
        {
            REWARD_TYPE.FrameGame => $"frame/FramePreview{idAvtFrame}",
            REWARD_TYPE.Avatar => $"avatar/AvatarPreview{idAvtFrame}",
            REWARD_TYPE.Emoji => $"sticker/emoji/emoji{idAvtFrame}",
            _ => RewardPictures.Of((int)Type),
        };
        if (!picture.StartsWith("ui/", StringComparison.Ordinal)) Pictures.Load(ProfileContent);
        Icon.PictureName = picture;
        return Icon.Picture!;
    }

    public void SetRewardType(REWARD_TYPE Type) => this.Type = Type;

    /// <summary>Writes how much there is, and returns the text.</summary>
    public virtual string SetValueReward(int value) => txtNumber.Text = Type switch
    {
        REWARD_TYPE.Coins or REWARD_TYPE.Gems => $"{value}",
        REWARD_TYPE.HeartIntiny => $"{value / 60}m",
        _ => $"x{value}",
    };

    /// <summary>A new card below a parent.</summary>
    public static T Create<T>(GameObject parent, float x, float y, float width = 120)
        where T : ItemRewardPopup, new()
    {
        var cell = parent.BigReward((int)REWARD_TYPE.Gems, "", x, y, width);
        cell.Root.Size = new Vector2(width, width * Proportion);
        return cell.Root.Add<T>(card =>
        {
            (card.Icon, card.txtNumber) = (cell.Icon, cell.Count);
            card.txtHeart = cell.Icon.GameObject.Text("", 0, width * 0.05f, width * 0.7f, width * 0.22f, width * 0.19f, "Pink");
            card.Group = cell.Root.Add<CanvasGroup>();
        });
    }
}
