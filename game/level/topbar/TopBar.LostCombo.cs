/*
 * Works out the dial's look anew from its fill at each call, so WarnOfEnd has to run after the
 * fill, the count or isCombo has changed. ResetCombo hands DropStars the count it has just
 * cleared.
 */
namespace Talmoria;

// Before a combo that brings coins runs out its dial turns red and beats. When it's lost its stars fall off the meter.
public sealed partial class TopBar
{
    private const float WarningTime = 1.5f;
    private const float Beats = 2;
    private const float BeatSize = 0.16f;
    private const float StarFalls = 0.7f;
    private const float FallStep = 0.04f;
    private const float FallDepth = 46;

    private void WarnOfEnd()
    {
        var left = ClockCombo.FillAmount * timeCombo;
        var isNear = isCombo && CountCombo is >= FirstPaid and < LongestCombo && left < WarningTime;
        // Starts at 1 without a jump and beats twice a second: with 1.25 seconds left the sine is
        // 1 and the scale 1.16, with 1 second left it's back at 1.
        var beat = isNear ? 1 + BeatSize * MathF.Abs(MathF.Sin(MathF.PI * Beats * (WarningTime - left))) : 1;
        ClockCombo.Picture = Pictures.Get(isNear ? "ui/level/dial_fill_red" : "ui/level/dial_fill");
        ClockCombo.GameObject.LocalScale = imgBGCircle.GameObject.LocalScale = new Vector2(beat);
    }

    private void DropStars(int count)
    {
        if (count >= FirstPaid) AudioManage.instance.PlayButtonClose();
        for (var i = 0; i < count; i++)
        {
            var place = LstItemCombo[i].LocalPosition;
            // A copy falls, so the meter's own star keeps its place for the next combo.
            var star = objCombo.Icon("ui/star", place.X, place.Y, 17, 17);
            var thing = star.GameObject;
            var wait = i * FallStep;
            thing.TweenLocalPosition(place - new Vector2(0, FallDepth), StarFalls).Ease(Ease.InQuad).Delay(wait);
            star.TweenAlpha(0, StarFalls).Ease(Ease.InQuad).Delay(wait).OnDone(thing.Destroy);
        }
    }
}
