namespace Talmoria;

/// <summary>Says below a padlock when its booster opens.</summary>
public sealed class UnlockLevelSign : Component
{
    public int Booster { get; set; }

    protected override void OnEnable() => Get<Label>()!.Text = BoostGameplay.OpensAtShort(GameSetting.LevelUnlockBoost[Booster]);
}
