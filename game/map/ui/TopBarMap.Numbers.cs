namespace Talmoria;

// What the counters show, and how they answer when something flies into them.
public sealed partial class TopBarMap
{
    /// <summary>Shows everything that the player owns now.</summary>
    public void UpdateCoinGem()
    {
        updateCoinGem();
        SetMaxKeyWorldMap();
        UpdateKey();
        UpdateCard();
        SetInfoHeart();
    }

    /// <summary>Shows the coins and gems of now.</summary>
    public void updateCoinGem() => ShowNumbers(false);

    /// <summary>Counts to the coins and gems of now.</summary>
    public void UpdateCoinsGemEffect() => ShowNumbers(true);

    /// <summary>Shows numbers of one's own, from which the next update counts on.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart, int numCard)
    {
        MiniTopbar.Count(coins, numCoin, false);
        MiniTopbar.Count(gems, numGem, false);
        cards.Text.Text = $"{numCard}";
    }

    /// <summary>Shows the hearts and their time.</summary>
    public void SetInfoHeart() => hearts.Show();

    /// <summary>Shows the keys of this world.</summary>
    public void UpdateKey() => keys.Text.Text = $"{KeyLock.LandedKeys}/{GameSetting.maxLevelWorld}";

    public void UpdateCard()
    {
        var count = DataManager.GetInstance().m_DataCurrency.TotalCard;
        if (GameSetting.isShowCard && GameSetting.isEffectKeyCard && count > 0) count--;
        cards.Text.Text = $"{count}";
    }

    public void SetMaxKeyWorldMap()
    {
        if (MapData.map.TryGetValue(GameSetting.IDWorldMap, out var world)) GameSetting.maxLevelWorld = world.maxLevelMap;
    }

    /// <summary>A key has arrived.</summary>
    public void PlayAnimationKey()
    {
        UpdateKey();
        imgKey.Bounce(1.1f);
    }

    /// <summary>A card has arrived.</summary>
    public void PlayAnimationCard()
    {
        UpdateCard();
        imgCard.Bounce(1.1f);
    }

    public void RunAnimHeart()
    {
        imgHeart.Bounce(1.1f);
        SetInfoHeart();
    }

    private void RunAnimCoin() => imgCoins.Bounce(1.08f);

    private void RunAnimGem() => imgGems.Bounce(1.08f);

    private void ShowNumbers(bool counts)
    {
        MiniTopbar.Count(coins, GameConstan.GetCoin(), counts);
        MiniTopbar.Count(gems, GameConstan.GetGem(), counts);
    }
}
