namespace Talmoria;

public sealed partial class SpinWheel
{
    private const float PrizeRadius = 138;
    private const float PrizeSize = 78;
    private const float CountRadius = 82;

    /// <summary>A prize of the wheel with its chance in percent, and the angle at which the wheel stops for it.</summary>
    private sealed record Segment(REWARD_TYPE Type, int Quantity, int Percent, float Angle);

    // The angles belong to the wheel's picture. They are several rounds away, so that the wheel makes these on its way.
    private void FillWheel()
    {
        segments.AddRange(
        [
            new(REWARD_TYPE.Gems, Common.SpinRewardPack1, Common.SpinPack1, -2812),
            new(REWARD_TYPE.Gems, Common.SpinRewardPack2, Common.SpinPack2, -2992),
            new(REWARD_TYPE.Coins, Common.SpinRewardPack3, Common.SpinPack3, -2902),
            new(REWARD_TYPE.SupperCook, Common.SpinRewardPack4, Common.SpinPack4, -3127),
            new(REWARD_TYPE.DoubleCoins, Common.SpinRewardPack5, Common.SpinPack5, -3037),
            new(REWARD_TYPE.FastDozadud, Common.SpinRewardPack6, Common.SpinPack6, -2947),
            new(REWARD_TYPE.HelpingHand, Common.SpinRewardPack7, Common.SpinPack7, -2857),
            new(REWARD_TYPE.HeartIntiny, Common.SpinRewardPack8, Common.SpinPack8, -3082),
        ]);
        foreach (var segment in segments) Place(segment);
    }

    private void Place(Segment segment)
    {
        var (type, quantity) = (segment.Type, segment.Quantity);
        var spoke = Wheel.Area($"{type}", 0, 0, 1, 1);
        spoke.LocalRotation = -segment.Angle;
        spoke.Icon(RewardPictures.Of((int)type), 0, PrizeRadius, PrizeSize, PrizeSize);
        spoke.Text(type == REWARD_TYPE.HeartIntiny ? OfferKit.Count(type, quantity) : $"{quantity}", 0, CountRadius, 58, 32, 27, "Plum");
    }
}
