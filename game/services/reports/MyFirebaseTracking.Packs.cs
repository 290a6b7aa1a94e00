/*
 * Reports the packs that were taken and supplies the count of what the player owns. For
 * TrackBuyIAPRes the caller reads Owned before the pack is credited and passes that in afterwards;
 * the method then reads Owned again and sends both states with their differences.
 * BuyItemSucessfully needs no such count and sends a single event.
 */
namespace Talmoria;

// The packs that players take.
public static partial class MyFirebaseTracking
{
    /// <summary>What a player owns of what packs can hold.</summary>
    public static (int Coins, int Gems, int Boosters) Owned => (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalBoost());

    /// <summary>Notes that a pack was taken.</summary>
    public static void BuyItemSucessfully(string ItemID, string ItemName, int gem, string Place) => MyFirebase.TrackEvent("BuyItemSucessfully",
        ("level", GameSetting.Num_Levels),
        ("res_id", GameSetting.IDRestaurant),
        ("res_level_id", $"{GameSetting.IDRestaurant}_{GameSetting.Num_Levels}"),
        ("sceneName", $"{GameSetting.STATUSGAME}"),
        ("isPremium", true),
        ("item_id", ItemID),
        ("item_name", ItemName),
        ("isOffer", 0),
        ("gem", gem),
        ("Place", Place),
        ("User_Id ", DataLoginUtils.SyncUserId),
        ("Is_Tester", GameSetting.StateTestButton));

    /// <summary>Notes what a taken pack has changed, by the ten levels in which that was.</summary>
    public static void TrackBuyIAPRes(string IAP_PackageName, (int Coins, int Gems, int Boosters) before)
    {
        // This has to come first: the event's name and its pairs read LevelStartGroup and
        // LevelEndGroup, which would otherwise still belong to an earlier call.
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        // Read once, so that all later figures share one state. With 200 coins before and 1200
        // now, the change is 1000; a count taken only after crediting would give 0.
        var now = Owned;
        MyFirebase.TrackEvent($"Buy_IAP_Rest{GameSetting.IDResTracking}_Lv{GameSetting.LevelStartGroup}_to_Lv{GameSetting.LevelEndGroup}",
            ("res_id", GameSetting.IDResTracking),
            ("LevelFirst", GameSetting.LevelStartGroup),
            ("LevelEnd", GameSetting.LevelEndGroup),
            ("Server_user_id", $"{DataLoginUtils.SyncUserId}"),
            ("Coin_before", before.Coins),
            ("Coin_change", now.Coins - before.Coins),
            ("Coin_after", now.Coins),
            ("Gem_before", before.Gems),
            ("Gem_change", now.Gems - before.Gems),
            ("Gem_after", now.Gems),
            ("QuantityBoost_Before", before.Boosters),
            ("QuantityBoost_change", now.Boosters - before.Boosters),
            ("QuantityBoost_After", now.Boosters),
            ("IAP_PackageName", IAP_PackageName),
            ("Is_tester", GameSetting.isUserTest));
        // The last restaurant gets a second event besides the one above.
        if (GameSetting.IDResTracking == LastRestaurantOfWorld) MyFirebase.TrackEvent("Purchase_Rest4", ("is_tester", GameSetting.isUserTest));
    }
}
