namespace Talmoria;

/// <summary>Tells what a booster does.</summary>
public sealed class ItemBoostInfor : Component
{
    public REWARD_TYPE TYPE;
    public Image imgIcon = null!;
    public Label txtcontent = null!;

    public void SetType(REWARD_TYPE value) => TYPE = value;

    protected override void OnEnable()
    {
        imgIcon.PictureName = RewardPictures.Of((int)TYPE);
        // The breaks are for narrower places.
        txtcontent.Text = Localization.Translate(TermOf(TYPE)).Replace("\n", "", StringComparison.Ordinal);
    }

    /// <summary>The term that tells what a booster does; none for other rewards.</summary>
    public static string TermOf(REWARD_TYPE booster) => booster switch
    {
        REWARD_TYPE.SupperCook => "Shop6",
        REWARD_TYPE.DoubleCoins => "Shop8",
        REWARD_TYPE.FastServe => "Tus26",
        REWARD_TYPE.Patiance => "Tus27",
        REWARD_TYPE.FastDozadud => "Tus28",
        REWARD_TYPE.NMC or REWARD_TYPE.NMT or REWARD_TYPE.ndChance or REWARD_TYPE.Cupcake or REWARD_TYPE.EasyCombo or REWARD_TYPE.HelpingHand => $"BoostInfo_{(int)booster}",
        _ => "",
    };

    /// <summary>What a booster does, and from which level on if the player doesn't know it yet.</summary>
    public static string Explain(REWARD_TYPE booster)
    {
        var use = Localization.Translate(TermOf(booster));
        return IsUnknown(booster) ? $"{use} {BoostGameplay.OpensAt(GameSetting.LevelUnlockBoost[(int)booster])}" : use;
    }

    /// <summary>The player hasn't played with this booster yet.</summary>
    public static bool IsNew(REWARD_TYPE booster) => TermOf(booster).Length > 0 && GameData.OnGetLevel(1) <= GameSetting.LevelUnlockBoost[(int)booster];

    /// <summary>The player will only meet this booster at a later level.</summary>
    public static bool IsUnknown(REWARD_TYPE booster) => TermOf(booster).Length > 0 && GameData.OnGetLevel(1) < GameSetting.LevelUnlockBoost[(int)booster];
}
