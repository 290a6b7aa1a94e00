namespace Talmoria;

public sealed partial class EFPopupBtn
{
    private IEnumerator<Wait> MoveBtn(ElementEF element, GameObject shown)
    {
        var (place, own, _) = element.Rest!.Value;
        if (shown.Name == "PanelFB") own = Vector2.One;
        if (!popuptaty)
        {
            shown.LocalScale = Vector2.Zero;
            yield return Wait.Seconds(TimeWaitBeforeShowBtn);
        }
        var steps = element.MoveType switch
        {
            MoveType.MoveLeftToRight => Bounce(shown, place, -Vector2.UnitX),
            MoveType.MoveRightToLeft => Bounce(shown, place, Vector2.UnitX),
            MoveType.MoveUpToDown => Bounce(shown, place, Vector2.UnitY),
            MoveType.MoveDownToUp => Bounce(shown, place, -Vector2.UnitY),
            MoveType.MoveLeftToRNoScale => Slide(shown, place, -Vector2.UnitX),
            MoveType.MoveRightToLNoScale => Slide(shown, place, Vector2.UnitX),
            MoveType.MoveUptoDNocale => Slide(shown, place, Vector2.UnitY),
            MoveType.MoveDownToUNoscale => Slide(shown, place, -Vector2.UnitY),
            MoveType.PageScrollLeftR => Scroll(element, shown, place, -Vector2.UnitX, own),
            MoveType.PageScrollRighttL => Scroll(element, shown, place, Vector2.UnitX, scaleDefaul),
            MoveType.PageScrollUptD => Scroll(element, shown, place, Vector2.UnitY, scaleDefaul),
            MoveType.PageScrollDowtU => Scroll(element, shown, place, -Vector2.UnitY, scaleDefaul),
            MoveType.Scale => Pulse(shown, (scaleBig * own, 0.25f), (scaleDefaul * own, 0.25f), (ScaleBig1 * own, 0.5f), (scaleDefaul * own, 0.5f)),
            MoveType.Show => FadeThenPulse(shown, ShowPageFull ? element.durationShowFull : element.duration, (ScaleBig1 * own, 0.5f), (scaleDefaul * own, 0.5f)),
            MoveType.Rotion => Flip(element, shown),
            MoveType.FaceIn_Out => FadeThenPulse(shown, element.duration, (scaleBig, 0.25f), (scaleDefaul, 0.25f), (ScaleBig1, 0.5f), (scaleDefaul, 0.5f)),
            MoveType.ShowAndScale => Punch(element, shown),
            _ => Appear(shown),
        };
        while (steps.MoveNext()) yield return steps.Current;
    }

    private IEnumerator<Wait> Appear(GameObject shown)
    {
        shown.LocalScale = scaleDefaul;
        yield break;
    }

    private IEnumerator<Wait> Bounce(GameObject shown, Vector2 place, Vector2 side)
    {
        shown.LocalPosition = place + side * Range;
        yield return Wait.Seconds(TimeBack / 4);
        StartRoutine(ScalePopupWhenRunbtnMove());
        (float Way, Vector2 Scale, float Time)[] steps =
        [
            (-1, Vector2.One, 1 / 2f), (1, scaleSmall, 1 / 4f), (-1 / 1.5f, scaleDefaul, 1 / 3f), (1 / 2f, scaleSmall1, 1 / 2f), (0, scaleDefaul, 1 / 1.5f), (0, scaleDefaul, 1),
        ];
        foreach (var (way, scale, time) in steps)
        {
            shown.TweenLocalPosition(place + side * (way * Rangesmall), TimeBack * time);
            shown.TweenScale(scale, TimeBack * time);
            yield return Wait.Seconds(TimeBack * time);
        }
    }

    private IEnumerator<Wait> Slide(GameObject shown, Vector2 place, Vector2 side)
    {
        shown.LocalPosition = place + side * Range;
        shown.LocalScale = scaleDefaul;
        yield return Wait.Seconds(TimeBack / 4);
        StartRoutine(ScalePopupWhenBtnRunSlow());
        (float Way, float Time)[] steps = [(1, 1 / 4f), (-1 / 1.5f, 1 / 3f), (1 / 2f, 1 / 2f), (0, 1 / 1.5f)];
        foreach (var (way, time) in steps)
        {
            shown.TweenLocalPosition(place + side * (way * Rangesmall), TimeBack * time);
            yield return Wait.Seconds(TimeBack * time);
        }
    }

    private IEnumerator<Wait> Scroll(ElementEF element, GameObject shown, Vector2 place, Vector2 side, Vector2 scale)
    {
        shown.LocalPosition = place + side * (5 * Range);
        shown.LocalScale = scale;
        yield return Wait.Seconds(element.duration);
        shown.TweenLocalPosition(place, TimeBack);
        yield return Wait.Seconds(TimeBack);
    }

    private IEnumerator<Wait> Pulse(GameObject shown, params (Vector2 Scale, float Time)[] steps)
    {
        foreach (var (scale, time) in steps)
        {
            shown.TweenScale(scale, TimeBack * time);
            yield return Wait.Seconds(TimeBack * time);
        }
    }

    private IEnumerator<Wait> FadeThenPulse(GameObject shown, float delay, params (Vector2 Scale, float Time)[] steps)
    {
        yield return Wait.Seconds(delay);
        FadeIn(shown, delay);
        var pulse = Pulse(shown, steps);
        while (pulse.MoveNext()) yield return pulse.Current;
    }

    private IEnumerator<Wait> Flip(ElementEF element, GameObject shown)
    {
        yield return Wait.Seconds(element.duration);
        FadeIn(shown, element.duration);
        var rotation = element.Rest!.Value.Rotation;
        shown.LocalRotation = rotation + 180;
        shown.TweenRotation(rotation, TimeBack);
        var pulse = Pulse(shown, (ScaleBig1, 0.5f), (scaleDefaul, 0.5f));
        while (pulse.MoveNext()) yield return pulse.Current;
    }

    private IEnumerator<Wait> Punch(ElementEF element, GameObject shown)
    {
        shown.LocalScale = Vector2.One;
        yield return Wait.Seconds(element.duration);
        Chain(shown, (ScaleBig1 + new Vector2(0.02f), TimeBack / 4), (scaleSmall - new Vector2(0.02f), TimeBack / 4), (scaleDefaul, TimeBack / 4));
    }

    private static void FadeIn(GameObject shown, float seconds)
    {
        if (shown.Get<CanvasGroup>() is not { } group) return;
        group.Alpha = 0;
        group.TweenAlpha(1, seconds);
    }

    private IEnumerator<Wait> ScalePopupWhenRunbtnMove()
    {
        if (!AcceptScalePopup) yield break;
        yield return Wait.Seconds(TimeBack / 4);
        GameObject.TweenScale(scalePopup, TimeBack / 4);
        yield return Wait.Seconds(TimeBack / 4);
        GameObject.TweenScale(restScale ?? Vector2.One, TimeBack / 4);
    }

    private IEnumerator<Wait> ScalePopupWhenBtnRunSlow()
    {
        if (!ScalePopupSlow) yield break;
        yield return Wait.Until(() => CompleteCorotine);
        yield return Wait.Seconds(TimeBack / 4);
        GameObject.TweenScale(scaleSmall1, TimeBack / 4).RealTime();
        yield return Wait.Seconds(TimeBack / 2);
        GameObject.TweenScale(scaleDefaul, TimeBack * 1.3f).RealTime();
    }
}
