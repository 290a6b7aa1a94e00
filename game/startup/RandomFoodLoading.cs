namespace Talmoria;

/// <summary>Shows what the restaurant cooks to which the player is on the way.</summary>
public sealed class RandomFoodLoading : Component
{
    public Image icon { get; set; } = null!;

    protected override void OnStart() => icon.PictureName = $"feature/map/imageInfoRes{Math.Max(1, GameSetting.IDRestaurant)}";
}
