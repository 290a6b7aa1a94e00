namespace Talmoria;

/// <summary>What was given without a word, since a season or fest was over: the map tells it at the next visit. It is a part of the save that has got it.</summary>
public static class UntoldGifts
{
    private const string Key = "Untold";

    private static DataManagerBase Save => DataManager.GetDataModel().settledPasses;

    private static IEnumerable<(REWARD_TYPE Type, int Quantity, int World)> Waiting
    {
        get => from gift in Json.Read<List<int[]>>(Save.GetString(Key) is { Length: > 0 } stored ? stored : "[]", Key)
               where gift is [_, > 0, _]
               select ((REWARD_TYPE)gift[0], gift[1], gift[2]);
        set => DataSyncUtils.ByItself(() => Save.SetString(Key, Json.Write(value.Select(static gift => new[] { (int)gift.Type, gift.Quantity, gift.World }).ToList())));
    }

    /// <summary>Remembers what was given in the present world. Only coins belong to it.</summary>
    public static void Note(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> given)
    {
        if (given.Count > 0) Waiting = Waiting.Concat(given.Select(static gift => (gift.Type, gift.Quantity, gift.Type == REWARD_TYPE.Coins ? GameSetting.IDWorldMap : 0)));
    }

    /// <summary>Hands them over to be told, once: amounts of the same kind together, keepsakes one by one. Coins of another world wait until the player is back there.</summary>
    public static List<(REWARD_TYPE Type, int Quantity)> Take()
    {
        var isHere = Waiting.ToLookup(static gift => gift.World == 0 || gift.World == GameSetting.IDWorldMap);
        if (isHere[true].Any()) Waiting = isHere[false];
        return [.. isHere[true].GroupBy(static gift => (gift.Type, Keepsake: gift.Type is REWARD_TYPE.FrameGame or REWARD_TYPE.Avatar or REWARD_TYPE.Emoji ? gift.Quantity : 0))
            .Select(static alike => (alike.Key.Type, alike.Key.Keepsake > 0 ? alike.Key.Keepsake : alike.Sum(static gift => gift.Quantity)))];
    }

    // After a long absence the gems of a piggy bank lie in the same chest, so that no second one comes.
    [MapPopup(MapMoment.Gift, 45)]
    private static bool Tell()
    {
        var gifts = Take();
        if (gifts.Count == 0) return false;
        BoxReward2020.Present(gifts);
        PiggyBankManage.PayOut();
        return true;
    }
}
