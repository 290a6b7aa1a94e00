using Talmoria.GameServer;

namespace Talmoria;

// The popups that get something from their caller.
public sealed partial class UIController
{
    private const float RewardWidth = 78;
    private const float BubbleEdges = 74;

    private GameObject? rewardBubble;
    private UIWarningHandle? toast;

    /// <summary>Opens the strip with the counters that are asked for.</summary>
    public void InitMiniTopbar(bool showCoin, bool showGem, bool showBoost, bool showHeart, object? owner = null) =>
        Open<MiniTopbar>().onShow(showCoin, showGem, showBoost, showHeart, owner);

    /// <summary>Shows counters above the popups until their owner releases them.</summary>
    public void ShowStrip(bool showsCoins, bool showsGems, bool showsHearts, object? owner = null)
    {
        if (MiniTopbar.Instance is { } strip) strip.onShow(showsCoins, showsGems, false, showsHearts, owner);
        else InitMiniTopbar(showsCoins, showsGems, false, showsHearts, owner);
    }

    /// <summary>Says something in a small window.</summary>
    public void Tell(string titleTerm, string textTerm) => Open<Message>(message => message.Tell(titleTerm, textTerm));

    /// <summary>Tells how many gems are missing, and offers some.</summary>
    public void InitShopAI(int gems) => Open<ShopAI>().OpenWith(gems);

    /// <summary>Whether the player can pay so many gems; whoever can't is offered the missing ones.</summary>
    public static bool HasGems(int price)
    {
        var missing = price - GameConstan.GetGem();
        if (missing > 0) Instance?.InitShopAI(missing);
        return missing <= 0;
    }

    public void InitPopupConvertCoinToGem(int totalCoin, int id) => Open<ConvertCoinToGem>().OpenWith(totalCoin, id);

    public void InitIAPDailyOffer() => Open<DailyOfferController>();

    /// <summary>Shows how far the player's other device has come.</summary>
    public void InitConfirmLogin(StorageData save, Action take) => Open<ConfirmLogin>().OpenWith(save, take);

    public void InitFeaturePack() => Open<FeaturePackController>();

    /// <summary>Celebrates a restaurant that opens.</summary>
    public void InitNewRestaurant(int restaurant) => Open<NewRestaurant>(popup => popup.OpenWith(restaurant));

    /// <summary>Tells how many of the keys that a landmark needs are there; it is named by its figure.</summary>
    public void InitNewLandMark(int keys, string sight) => Open<NewLandmark>(popup => popup.OpenWith(keys, sight));

    public void InitPopupInfoRes(int level) => Open<UIRestaurantInfo>(popup => popup.OpenWith(level));

    /// <summary>Tells that a thing has arrived, in the window of another one if that is open.</summary>
    public void ShowUpgradeDone(int id, int idRes)
    {
        if (ContentPack.OfRestaurant(idRes).IsThere) Pictures.Load($"res{idRes}");
        if (ItemUpgradeDone.instance is { HasRoom: true } shown) shown.SetInfo(id, idRes);
        else Open<ItemUpgradeDone>(popup => popup.SetInfo(id, idRes));
    }

    /// <summary>The control beside which such a bubble stands now.</summary>
    public GameObject? Explained => Alive(toast) && toast.GameObject.ActiveSelf ? toast.GameObject.Parent : null;

    /// <summary>Lets a small bubble with a text rise from a control of a popup, in place of the one before it.</summary>
    public void InitPopupWarning(int idType, GameObject objPopup, string content, Vector2 endPos, float timeHide)
    {
        HideWarning();
        toast = Templates.Create<UIWarningHandle>(objPopup);
        toast.GameObject.SetActive(true);
        toast.ShowWarning(idType, objPopup, content, endPos, timeHide);
    }

    /// <summary>Thanks a player who wanted to go to the store, when the game has no page there.</summary>
    public static void Thank() => Instance?.InitPopupWarning(3, Instance._parent, Localization.Translate("Setting/Thanks"), new Vector2(0, 50), 1);

    /// <summary>Takes that bubble away.</summary>
    public void HideWarning()
    {
        if (Explained != null) toast!.Hide();
    }

    /// <summary>Shows what a box holds at a place on the canvas.</summary>
    public void InitReviewReward(Vector2 Pos)
    {
        rewardBubble = null;
        ShowRewardBubble(ReviewRewardMSB.Path, Pos, null);
    }

    public void InitReviewRewardEvent(Vector2 Pos, int RewardCount) => ShowRewardBubble(ReviewRewardMSB.EventPath, Pos, new Vector2(RewardCount * RewardWidth + BubbleEdges, 95));

    public void InitReviewRewardFoodFest(Vector2 Pos, int RewardCount) =>
        ShowRewardBubble(ReviewRewardMSB.FoodFestPath, Pos, new Vector2((RewardCount * RewardWidth + BubbleEdges) * 1.2f, 144));

    private void ShowRewardBubble(string path, Vector2 place, Vector2? size)
    {
        if (!Alive(rewardBubble)) rewardBubble = Templates.Create(path, _parent)!;
        if (size is { } wanted) rewardBubble.Size = wanted;
        rewardBubble.SetActive(true);
        rewardBubble.Position = place;
    }
}
