namespace Talmoria;

/// <summary>A booster with a number, in packs and offers.</summary>
public sealed class ItemBoost : Component
{
    public REWARD_TYPE typeBoost;
    public Label numberBoost = null!;
    public Image imgBoost = null!;

    public void SetNumberBoost(string textNumboost) => numberBoost.Text = textNumboost;

    protected override void OnStart() => imgBoost.PictureName = RewardPictures.Of((int)typeBoost);
}
