namespace Talmoria;

// The sounds that the game plays by name.
public sealed partial class AudioManage
{
    public void PlayButtonClick() => Play("Sounds/Pop-open");

    public void PlayButtonNormalClick() => Play("Sounds/snd_BtnNormal");

    public void PlayButtonClose() => Play("Sounds/snd_BtnClose");

    public void PlayLvBtnClick() => Play("Sounds/snd_LevelBtnClick");

    public void PlayLvClose() => Play("Sounds/snd_LevelClose");

    public void PlayButtonUpgrade() => Play("Sounds/snd_UpgradeConfirm");

    public void PlayShowBubble() => Play("Sounds/snd_OrderShow");

    public void PlayIapSound() => Play("Sounds/show-iap");

    public void PlayCongrat() => Play("Sounds/POP_Win_congratulations");

    public void PlayGetCoins() => Play("Sounds/Play_coin_sfx");

    public void PlayClickCoin() => Play("Sounds/snd_CoinClick");

    public void PlayRunCoin() => Play("Sounds/snd_CoinRun");

    public void PlayClickGem() => Play("Sounds/snd_DiamondAdd");

    public void PlayRunGem() => Play("Sounds/snd_DiamondGain");

    public void PlayCollectKey() => Play("Sounds/key_collect");

    public void PlayCollectCream() => Play("Sounds/Magic");

    public void PlayUpgrade() => Play("Sounds/Magic");

    public void PlaySoundSpendCoin() => Play("Sounds/spendcoin");

    public void PlayFireSound() => Play("Sounds/FireworksSound");

    public void PlayCalpCut() => Play("Sounds/calpCut");

    public void PlayFireNew() => Play("Sounds/FireNew");

    public void PlayGameWin() => Play("Sounds/Win-Game");

    public void PlayLoseSound() => Play("Sounds/POP_LOSE_sfx");

    public void PalySoundOpen2nd() => Play("Sounds/Second-chance");

    public void PlayGoalSoundOpen() => Play("Sounds/snd_PanelIn");

    public void PlayGoalSoundFinish() => Play("Sounds/snd_PanelOut");

    public void PlayTimeUpSound() => Play("Sounds/time-up");

    public void PlayShowError() => Play("Sounds/error_violet");

    public void PlayUseBoostSound() => Play("Sounds/snd_AimGood");

    public void PlayOrderFinishSound() => Play("Sounds/snd_OrderFinish");

    public void PlayOpenFood() => Play("Sounds/snd_ItemEffect");

    public void PlayClickDish() => Play("Sounds/snd_get_dish");

    public void PlaySoundTrash() => Play("Sounds/Play_trash_sfx");

    public void PlayFoodClick() => Play("Sounds/snd_zq_FoodClick");

    public void PlayGetDrink() => Play("Sounds/snd_zq_GetDrink");

    public void PlayGetPlate() => Play("Sounds/snd_zq_GetPlate");

    public void PlayGetGlass() => Play("Sounds/snd_GetGlass");

    public void PlayMachineFinishSound() => Play("Sounds/zq_MachineEnd");

    public void PlayOvenBeginSound() => Play("Sounds/snd_zq_OvenBegin");

    public void PlayOvenEndSound() => Play("Sounds/snd_zq_OvenEnd");

    public void PlayOvenBurntSound() => Play("Sounds/snd_zq_OvenBurnt");

    public void PlayDrinkEndSound() => Play("Sounds/snd_zq_DrinkEnd");

    public void PlayFryingPanEndSound() => Play("Sounds/snd_zq_FryingPanEnd");

    public void PlayFryingPanEndSoundRes2() => Play("Sounds/zq_waffle_complete");

    public void PlayFryingPanBurntSound() => Play("Sounds/snd_zq_FryingPanBurnt");

    public void PlayPotBurntSound() => Play("Sounds/zq_SeapotBurnt");

    public void PlayBeatEggSound() => Play("Sounds/snd_zq_BeatEgg");
}
