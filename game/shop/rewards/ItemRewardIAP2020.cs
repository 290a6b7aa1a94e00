namespace Talmoria;

/// <summary>A reward card with light and sparks, as chests and great rewards show it.</summary>
public sealed class ItemRewardIAP2020 : ItemRewardPopup
{
    private static readonly Color HeartTint = new(1, 0.2216f, 0.9308f);
    private static readonly Color CoinTint = new(1, 0.9864f, 0);
    private static readonly Color UsualTint = new(0, 0.466f, 1);

    private Color tint = UsualTint;
    private Effect? shine;
    private Effect? line;

    public int Quantity { get; set; }

    /// <summary>What shines behind the card.</summary>
    public Image? Light { get; set; }

    /// <summary>What is written below the card.</summary>
    public Label? Caption { get; set; }

    public override string SetValueReward(int value)
    {
        txtHeart.Text = Type == REWARD_TYPE.HeartIntiny ? OfferKit.Count(Type, value) : "";
        return txtNumber.Text = Type switch
        {
            REWARD_TYPE.HeartIntiny or REWARD_TYPE.FrameGame or REWARD_TYPE.Avatar or REWARD_TYPE.Emoji => "x1",
            _ => OfferKit.Count(Type, value),
        };
    }

    /// <summary>Tints the sparks that follow the reward when it flies.</summary>
    public void SetColorLine() => tint = Type switch
    {
        REWARD_TYPE.HeartIntiny or REWARD_TYPE.Heart or REWARD_TYPE.Gems => HeartTint,
        REWARD_TYPE.Coins or REWARD_TYPE.Card => CoinTint,
        _ => UsualTint,
    };

    public void OnActiveEffectLine()
    {
        line ??= Follow("trail_gold");
        line.Color = tint;
        line.Play();
    }

    public void RunEffectStar()
    {
        shine ??= Follow("star_shine");
        shine.Play();
    }

    public void OffEffectStar() => shine?.Stop();

    private Effect Follow(string name) => Icon.GameObject.Area(name, 0, 0, 1, 1).Add<Effect>(effect =>
    {
        effect.DataName = name;
        effect.PlaysOnEnable = false;
    });
}
