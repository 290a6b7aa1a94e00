/*
 * Lets a level go on after burnt food, binned food or a guest who left. OnSetContent is told the
 * broken rule and keeps it in levelType, from which ShowContent fills the panel again and
 * OnUseBoost decides whether the stoves need saving. Booster and ad have the same effect here,
 * while Lose ends the level with a cause number read from the flags in GameSetting.
 */
namespace Talmoria;

/// <summary>Offers a second chance after the rule of a level was broken.</summary>
public sealed class UIChanceHandle : LevelOffer
{
    private const float FoodFoot = 58;

    public Label txtTitle = null!;
    public Image imgIcon = null!;

    private FoodCook savedFood = null!;
    private GameObject calmGuest = null!;
    private LEVEL_TYPE levelType;

    protected override int Booster => BoosterId.SecondChance;

    protected override VideoOffer Free { get; } = new(3, PlayerPrefKey.FREE_2ND_CHANCE_ADS_QUANTITY);

    protected override OfferNames Names { get; } = new("GamePlay", "BUY_BOOST", "Buy_boost2nd_gameplay", "Buy1_boost", "Rw_Ads_2ndChance", "Ads_UIChance");

    /// <summary>Tells which rule was broken; anything else changes nothing.</summary>
    public void OnSetContent(LEVEL_TYPE type)
    {
        // Other level types return before levelType is written, so the rule told earlier stays in
        // force.
        if (type is not (LEVEL_TYPE.NO_BURN or LEVEL_TYPE.NO_RECYLE or LEVEL_TYPE.NO_CUSTOMER_LEAVE)) return;
        levelType = type;
        var (title, picture) = type switch
        {
            LEVEL_TYPE.NO_BURN => ("2nd3", "stage/dish_burnt"),
            LEVEL_TYPE.NO_RECYLE => ("2nd2", "stage/bin_food"),
            _ => ("2nd4", "stage/guest_angry"),
        };
        txtTitle.Bind(title);
        imgIcon.PictureName = picture;
        savedFood.ShowDish();
        savedFood.GameObject.SetActive(type != LEVEL_TYPE.NO_CUSTOMER_LEAVE);
        calmGuest.SetActive(type == LEVEL_TYPE.NO_CUSTOMER_LEAVE);
    }

    public override void Lose()
    {
        // The first flag set wins: with both isItemFire and isHungry true the cause is 2. Without
        // a flag it is 0.
        var cause = GameSetting.isItemFire ? 2 : GameSetting.isItemRecebin ? 3 : GameSetting.isHungry ? 4 : 0;
        if (GameManage.Instance is { } level) level._endGame = level.InitGameLose(cause);
        SetPending(false);
    }

    protected override void SetPending(bool isPending) => GameSetting.isNeedBoostChance = isPending;

    protected override void ShowContent()
    {
        OnSetContent(levelType);
        txtContent.Text = Localization.Translate(Owned > 0 ? "2nd1" : "2nd5");
        txtFree.Text = "+1";
    }

    protected override void OnUseBoost()
    {
        GameSetting.isUsedChanceBoost = true;
        // The count of lost guests starts again from 0, so those who left before the second chance
        // no longer weigh on this rule.
        if (GameManage.BrokenRule == LEVEL_TYPE.NO_CUSTOMER_LEAVE) GameSetting.LostGuests = 0;
        if (GameManage.Instance is { } level)
        {
            level._countBoostChance++;
            level.UsingBoost(false);
        }
        if (levelType == LEVEL_TYPE.NO_BURN) SaveFood();
        GameSetting.Count_2nd++;
        CountUse();
        BoostGameplay.Report(Booster);
    }

    /// <summary>
    /// An ad goes the whole way of the booster, with the same counters and report, not just its
    /// effect on the level.
    /// </summary>
    protected override void OnUseAd() => OnUseBoost();

    /// <summary>Makes all food on the stoves ready. A station with burnt food has stopped, so it starts again.</summary>
    public static void SaveFood()
    {
        foreach (var item in GameManage.Instance?.LstItemClick ?? [])
        {
            // Leaves out items that are gone, have no clock or aren't burnt; the others lose the
            // mark and have their clock shown again.
            if (!Alive(item) || item._clock is not { Burn: true } burnt) continue;
            burnt.Burn = false;
            burnt.GameObject.SetActive(true);
        }
        // Comes after the loop, so the stations restart when the burnt marks are already cleared.
        foreach (var station in ClockBase.Active) station.ResetUsingBoost();
    }

    [Template("UI/Gameplay/UIChance")]
    private static GameObject Build() => Build<UIChanceHandle>("UIChance", "2nd3", "ui/clock", static (panel, offer) =>
    {
        offer.txtTitle = panel.Find("Title")!.GetInChildren<Label>()!;
        offer.imgIcon = ShowChange(panel, "stage/dish_burnt");
        // The dish and the calm guest share one spot beside the picture; OnSetContent shows one
        // and hides the other.
        offer.savedFood = panel.Area("Food", Side, MiddleRow - FoodFoot, 0, 0).Add<FoodCook>();
        offer.calmGuest = panel.Icon("stage/guest_happy", Side, MiddleRow, 128, 128).GameObject;
    });
}
