namespace Talmoria;

/// <summary>Brings a save from older versions up to date, once.</summary>
internal static class SaveRepairs
{
    private const string Owned = "owned";
    private const string Done = "OK";
    private const int FirstNew = 11;
    private const int NewLevels = 5;
    private const int StarsOfNewLevels = 3;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>A save that begins with this version needs no repair.</summary>
    public static void Begin()
    {
        if (!StoredSettings.Has(Wallet.IntStorageKey)) Wallet.ForceData = Wallet.ForceDataFIxed = Done;
    }

    public static void Run()
    {
        if (Wallet.ResetIDAvatarFrame != Done)
        {
            ResetDataFrameAvatar();
            Wallet.ResetIDAvatarFrame = Done;
        }
        ForceData();
    }

    // New avatars and frames came before the old ones, so that these got other numbers.
    private static void ResetDataFrameAvatar()
    {
        for (var id = 13; id >= 1; id--)
        {
            if (Wallet.GetDataAvt(id) != Owned) continue;
            Wallet.SetDataAvt(id + 3);
            Wallet.SetDefauft(id);
        }
        string[] rewards = [Wallet.Avartar_puppy_1, Wallet.Avartar_puppy_2, Wallet.Avartar_puppy_3, Wallet.Avartar_SSP2_1, Wallet.Avartar_SSP2_2, Wallet.Avartar_SSP2_3];
        foreach (var (place, reward) in rewards.Index())
        {
            if (reward == Owned) Wallet.SetDataAvt(place + 4);
        }
        for (var id = 4; id >= 1; id--)
        {
            if (Wallet.GetDataFrame(id) != Owned) continue;
            Wallet.SetDataFrame(id + 1);
            Wallet.SetDefauftFrame(id);
        }
        if (Wallet.Frame_puppy == Owned) Wallet.SetDataFrame(2);
        if (Wallet.Frame_SSP2 == Owned) Wallet.SetDataFrame(3);
    }

    // Five levels were put into the first world before level 11: who was further moves on by five.
    private static void ForceData()
    {
        var data = DataManager.GetInstance();
        var world = data.GetDataWorld(1);
        var boxes = ConnectDB.dicRewardBox.GetValueOrDefault(1);
        if (Wallet.ForceData.Length == 0)
        {
            // Of a damaged part nobody knows what it held. A save that old would be rare; its levels stay as they are.
            if (SavedText.WasDamaged(Wallet.StringStorageKey) || world.UnlockState <= FirstNew && data.GetDataRes(2).UnlockRes.Length == 0)
            {
                Wallet.ForceData = Wallet.ForceDataFIxed = Done;
                return;
            }
            if (world.UnlockState <= FirstNew)
            {
                world.UnlockState = FirstNew + NewLevels;
                KeepLock(boxes?.Find(static box => box.Level == FirstNew + NewLevels));
            }
            else
            {
                for (var level = world.UnlockState; level >= FirstNew; level--) data.SetNewLevelStage(1, level + NewLevels, data.GetLevelStage(1, level));
                world.UnlockState += NewLevels;
                KeepLock(boxes?.Find(box => box.LevelUnlock > world.KeyUnlock));
            }
            for (var level = FirstNew; level < FirstNew + NewLevels; level++) data.SetLevelStage(1, level, StarsOfNewLevels);
            world.TotalKeys += NewLevels;
            Wallet.ForceData = Wallet.ForceDataFIxed = Done;
        }
        else if (Wallet.ForceDataFIxed.Length == 0 && boxes?.Find(box => box.LevelUnlock >= world.KeyUnlock) is { } next)
        {
            KeepLock(next);
            Wallet.ForceDataFIxed = Done;
        }

        void KeepLock(ItemRewardBox? box)
        {
            if (box != null) world.KeyUnlock = box.LevelUnlock;
        }
    }
}
