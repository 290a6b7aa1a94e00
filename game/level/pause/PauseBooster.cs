namespace Talmoria;

/// <summary>A booster on the pause panel. It is spent when the level goes on, not before.</summary>
internal sealed class PauseBooster(PlayBooster booster, string changeType, BoosterSlot slot, Label clock)
{
    /// <summary>The player has chosen it during this pause.</summary>
    public bool usingBoost { get; private set; }

    /// <summary>What is left of it: one less while it is chosen.</summary>
    public int quantityBoost { get; private set; }

    public int Id => booster.Id;

    public int UnlockLevel => booster.UnlockLevel;

    public BoosterSlot Slot => slot;

    public bool IsLocked => Id is BoosterId.EasyCombo or BoosterId.HelpingHand
        ? !GameData.CheckUnlockLevel(UnlockLevel)
        : GameSetting.Num_Levels < UnlockLevel && !GameSetting.HasTutorial($"TUTORIAL_BOOST_{Id}");

    private bool IsFree => booster.FreeTime > TimeSpan.Zero;

    /// <summary>Lets the clock tell how long it is free.</summary>
    public void CountDown() => Countdown.On(clock, () => booster.FreeTime, TimeLeft.ShortClock, Show);

    /// <summary>Begins with what the player owns, and nothing chosen.</summary>
    public void Fill()
    {
        (usingBoost, quantityBoost) = (false, booster.Count);
        Show();
    }

    /// <summary>Shows how it stands; what the level uses already, or what costs nothing, takes no taps.</summary>
    public void Show()
    {
        var isInUse = booster.IsChosen();
        clock.GameObject.SetActive(IsFree);
        slot.Button.Enabled = !IsFree && !isInUse;
        slot.Show(Id, IsFree ? BoosterSlot.Look.Infinite
            : isInUse || usingBoost ? BoosterSlot.Look.Chosen
            : IsLocked ? BoosterSlot.Look.Locked
            : quantityBoost > 0 ? BoosterSlot.Look.Owned
            : BoosterSlot.Look.Empty, quantityBoost);
        if (IsFree) slot.Badge.GameObject.SetActive(false);
    }

    /// <summary>Chooses it or puts it back; false when there is none.</summary>
    public bool Toggle()
    {
        if (!usingBoost && quantityBoost < 1) return false;
        usingBoost = !usingBoost;
        quantityBoost += usingBoost ? -1 : 1;
        Show();
        return true;
    }

    /// <summary>Gives it to the level and takes it from the player.</summary>
    public void Spend()
    {
        if (!usingBoost || booster.IsChosen()) return;
        booster.Choose(true);
        DataManager.GetInstance().m_DataCurrency.SetBooster(booster.Slot, quantityBoost);
        ByteBrewTracking.TrackBoostChange(changeType, "SPENT", ByteBrewTracking.Change(quantityBoost + 1, -1));
    }
}
