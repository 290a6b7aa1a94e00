using System.Globalization;

namespace Talmoria;

/// <summary>Offers that a level goes on: for a booster, for gems or for an ad. Who declines has lost it.</summary>
public abstract partial class LevelOffer : Component
{
    public Label txtContent = null!;
    public Label txtQuanity = null!;
    public Label txtPrice1 = null!;
    public Button btnOK = null!;
    public Button btnBuy1 = null!;
    public Button btnWatch = null!;

    /// <summary>The player has decided; all other taps come too late.</summary>
    private bool isDecided;

    /// <summary>The number of the booster that does it.</summary>
    protected abstract int Booster { get; }

    /// <summary>How the analytics name what is paid and watched here.</summary>
    protected abstract OfferNames Names { get; }

    /// <summary>What is free for an ad.</summary>
    protected abstract VideoOffer Free { get; }

    protected int Price => GameSetting.PriceBoost[Booster];

    protected int Owned => Wallet.GetBooster(Slot);

    private BOOST_TYPE Slot => (BOOST_TYPE)(Booster - 1);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Uses one of the player's boosters.</summary>
    public void OnClickUseBoostItem()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (Owned < 1 || !Decide()) return;
        Wallet.AddBooster(Slot, -1, Names.Definition, "SPENT");
        GoOn(OnUseBoost);
    }

    /// <summary>Takes the gems for one booster and uses it at once.</summary>
    public void onClickBuy1Button()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.HasGems(Price) || !Decide()) return;
        GameConstan.AddGem(Names.ChangeType, Names.Type, Names.Detail, -Price, true);
        SendTrack(true);
        GoOn(OnUseBoost);
    }

    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!Decide()) return;
        VideoOffer.Watch(Names.AdPlace, Names.AdLocation, () =>
        {
            Free.Use();
            GoOn(OnUseAd);
        }, () => isDecided = false);
    }

    /// <summary>Declines; what a loss would cost is told first.</summary>
    public void Quit()
    {
        if (Decide()) StartRoutine(IENextStepQuit());
    }

    /// <summary>The level is lost.</summary>
    public abstract void Lose();

    /// <summary>Notes that the player still has to decide.</summary>
    protected abstract void SetPending(bool isPending);

    /// <summary>Shows what is offered.</summary>
    protected abstract void ShowContent();

    /// <summary>Lets the level go on for a booster or gems.</summary>
    protected abstract void OnUseBoost();

    /// <summary>Lets the level go on for an ad.</summary>
    protected abstract void OnUseAd();

    /// <summary>The term that tells why the offer comes.</summary>
    protected virtual string Reason => LostLevel.Tip;

    protected override void OnEnable()
    {
        GameController.Instance?.CheckLastTimeLogin();
        isDecided = false;
        SetPending(true);
        GameSetting.OnPauseGame();
        GameSetting.StopAllAudio();
        UIController.Instance?.ShowStrip(false, true, false, this);
        OnSetData();
        ShowContent();
        txtTip?.Bind(LostLevel.CoinAdvice ?? Reason);
    }

    protected override void OnDisable() => MiniTopbar.Instance?.Release(this);

    /// <summary>Counts the booster as used in this level.</summary>
    protected void CountUse()
    {
        FlashSaleManager.lstBoostUse.Add(Booster);
        GameSetting.MarkBoostUsed(Booster);
    }

    // Who owns the booster is only offered its use; everybody else an ad while there are some today, and gems.
    private void OnSetData()
    {
        var (owned, price) = (Owned, Price);
        txtQuanity.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("YouhaveBoost"), owned);
        txtPrice1.Text = $"{price}";
        var canWatch = owned < 1 && Free.IsOpen;
        btnOK.GameObject.SetActive(owned > 0);
        btnBuy1.GameObject.SetActive(owned < 1);
        btnWatch.GameObject.SetActive(canWatch);
        btnBuy1.GameObject.AnchoredPosition = btnBuy1.GameObject.AnchoredPosition with { X = canWatch ? BesideAd : 0 };
    }

    private bool Decide()
    {
        if (isDecided) return false;
        return isDecided = true;
    }

    private void GoOn(Action use)
    {
        MyFirebaseTracking.UserBoost();
        GameSetting.UnPauseGame();
        use();
        SetPending(false);
        GameSetting.PlayAllAudio();
        PopupExit.Hide(GameObject);
    }

    private IEnumerator<Wait> IENextStepQuit()
    {
        var isWarned = DontGiveUp.Warn(this);
        if (!isWarned) yield return Wait.Frame;
        PopupExit.Hide(GameObject);
        if (!isWarned) Lose();
    }

    private void SendTrack(bool is_use)
    {
        if (GameSetting.Num_LevelsTmp == 0) GameSetting.SetLevelStartEndGroup(0);
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) + 1;
        var gems = GameConstan.GetGem();
        var level = $"Res{GameSetting.IDRestaurant}_{stage}_{GameSetting.Num_Levels}";
        MyFirebaseTracking.SpendCurrencyBoost(
            $"{GameSetting.STATUSGAME}", level, $"{(REWARD_TYPE)Booster}", Owned, 1, 1, gems + Price, -Price, gems, $"{DataLoginUtils.SyncUserId}", GameSetting.isUserTest, is_use);
    }
}
