namespace Talmoria;

/// <summary>A juice glass or the ice cream machine of the seafood restaurant.</summary>
public sealed class ItemSpineRes3 : ItemSpineBase
{
    private const float FillingAnimation = 4.5333f;

    public override void InitStartingAnim()
    {
        base.InitStartingAnim();
        if (itemType == FoodType.JUICE) itemEffect?.SetAnimation($"lv{GameSetting.Res3_Juice_Up}-empty", false);
        else if (itemType == FoodType.SOUPPOT) itemEffect?.SetAnimation($"lv{GameSetting.Pan_Cream_Up}-idle");
    }

    /// <summary>Lets juice run into the glass for as long as the machine works, or empties it.</summary>
    public void JuiceEffect(bool isopen)
    {
        if (isopen) itemEffect?.SetAnimation($"lv{GameSetting.Res3_Juice_Up}-active", false, FillingAnimation / Common.Res3_TimeCookJuice);
        else itemEffect?.SetAnimation($"lv{GameSetting.Res3_Juice_Up}-empty", false);
    }

    /// <summary>Shows the full glass.</summary>
    public void StopJuiceEffect() => itemEffect?.SetAnimation($"lv{GameSetting.Res3_Juice_Up}-idle", false);

    protected override void OnEnable() => InitStartingAnim();
}
