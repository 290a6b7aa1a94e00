using Talmoria.GameServer;

namespace Talmoria;

// The popups that get something from their caller.
public sealed partial class UIController
{
    private const float RewardWidth = 78;
    private const float BubbleEdges = 74;

    private GameObject? rewardBubble;

    /// <summary>Opens the strip with the counters that are asked for.</summary>
    public void InitMiniTopbar(bool showCoin, bool showGem, bool showBoost, bool showHeart, object? owner = null) => Give(Open("Prefabs/MiniTopbar"), (showCoin, showGem, showBoost, showHeart, owner));

    /// <summary>Shows counters above the popups until their owner releases them.</summary>
    public void ShowStrip(bool showsCoins, bool showsGems, bool showsHearts, object? owner = null)
    {
        if (MiniTopbar.Instance is { } strip) strip.onShow(showsCoins, showsGems, false, showsHearts, owner);
        else InitMiniTopbar(showsCoins, showsGems, false, showsHearts, owner);
    }

    /// <summary>Says something in a small window.</summary>
    public void Tell(string titleTerm, string textTerm)
    {
        var window = PlainPopup.Create("Message", _parent);
        window.Get<PlainPopup>()!.Tell(titleTerm, textTerm);
        window.SetActive(true);
    }

    /// <summary>Tells how many gems are missing, and offers some.</summary>
    public void InitShopAI(int gems) => Give(Open("Prefabs/ShopAI"), gems);

    public void InitPopupConvertCoinToGem(int totalCoin, int id) => Give(Open("Prefabs/BGConvertGem"), (totalCoin, id));

    public void InitIAPDailyOffer(bool isAutoShow) => Give(Open("Prefabs/DailyOffer"), isAutoShow);

    /// <summary>Shows how far the player's other device has come.</summary>
    public void InitConfirmLogin(StorageData save, Action take) => Give(Open("Prefabs/UIConfirmLogin"), (save, take));

    public void InitFeaturePack() => Open("Prefab/IAPPopup/FeaturePack");

    /// <summary>Celebrates a restaurant that opens.</summary>
    public void InitNewRestaurant(int restaurant) => OpenFilled("Prefabs/NewRestaurant", restaurant);

    /// <summary>Tells how many of the keys that a landmark needs are there; it is named by its figure.</summary>
    public void InitNewLandMark(int keys, string sight) => OpenFilled("Prefabs/NewLandmark", (keys, sight));

    public void InitPopupInfoRes(int level) => OpenFilled("Prefab/UIRestaurantInfo", level);

    public void ShowUpgradeDone(int id, int idRes, bool isLevelScreen)
    {
        Pictures.Load($"res{idRes}");
        OpenFilled("Prefab/ItemUpgradeDone", (id, idRes, isLevelScreen));
    }

    /// <summary>Lets a small bubble with a text rise from a control of a popup.</summary>
    public void InitPopupWarning(int idType, GameObject objPopup, string content, Vector2 endPos, float timeHide)
    {
        var toast = Create("Prefabs/UIWarning", objPopup);
        toast.SetActive(true);
        toast.Get<UIWarningHandle>()?.ShowWarning(idType, objPopup, content, endPos, timeHide);
    }

    /// <summary>Shows what a box holds at a place on the canvas.</summary>
    public void InitReviewReward(Vector2 Pos)
    {
        rewardBubble = Open("Prefabs/ReviewReward");
        rewardBubble.Position = Pos;
    }

    public void InitReviewRewardEvent(Vector2 Pos, int RewardCount) =>
        ShowRewardBubble("Prefabs/ReviewRewardEvent", Pos, new Vector2(RewardCount * RewardWidth + BubbleEdges, 95));

    public void InitReviewRewardFoodFest(Vector2 Pos, int RewardCount) =>
        ShowRewardBubble("Prefabs/ReviewRewardFoodFest", Pos, new Vector2((RewardCount * RewardWidth + BubbleEdges) * 1.2f, 144));

    // What the popup shows when it wakes depends on the data.
    private void OpenFilled<T>(string path, T data)
    {
        var popup = Create(path);
        Give(popup, data);
        popup.SetActive(true);
    }

    private void ShowRewardBubble(string path, Vector2 place, Vector2 size)
    {
        var isNew = !Alive(rewardBubble);
        if (isNew) rewardBubble = Create(path);
        rewardBubble!.Size = size;
        if (isNew) rewardBubble.SetActive(true);
        rewardBubble.Position = place;
    }
}
