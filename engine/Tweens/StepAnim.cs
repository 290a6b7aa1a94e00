/*
 * Turns the table of steps into one sequence of tweens. OnEnable records the resting state before
 * anything plays, and Play builds the sequence anew, with Add putting the tweens of a step side by
 * side. Goals for place and scale are measured from the resting state, so repeated plays do not
 * drift. OnDisable stops the sequence and, unless Rest is Keep, puts the object back.
 */
namespace Talmoria.Engine;

/// <summary>Animates its object by a table of steps. It ends when the component is disabled.</summary>
public class StepAnim : Component
{
    private Sequence playing;
    private Vector2 restPosition;
    private Vector2 restScale = Vector2.One;
    private float restRotation;

    public IReadOnlyList<AnimStep> Steps { get; set; } = [];

    public AnimTrigger Trigger { get; set; }

    public AnimRest Rest { get; set; }

    /// <summary>Begins again after the last step.</summary>
    public bool Loops { get; set; }

    /// <summary>Counts unscaled time.</summary>
    public bool RealTime { get; set; }

    /// <summary>Called after the last step.</summary>
    public Action? Done { get; set; }

    public bool IsPlaying => playing.IsPlaying;

    /// <summary>Plays from the first step on, starting from the present state of the object.</summary>
    public void Play()
    {
        // Without this the former sequence would run on beside the new one and write to the same
        // object.
        Stop();
        playing = GameObject.TweenSequence();
        foreach (var step in Steps) Add(step);
        if (Loops) playing.Forever();
        playing.RealTime(RealTime);
        if (Done != null) playing.OnDone(Done);
    }

    /// <summary>Ends the animation where it stands.</summary>
    public void Stop() => playing.Kill();

    protected override void OnEnable()
    {
        // The place is taken at every activation, whatever Rest says. It must come before Play,
        // since Add computes its goals from it.
        restPosition = GameObject.AnchoredPosition;
        if (Rest == AnimRest.Own) (restScale, restRotation) = (GameObject.LocalScale, GameObject.LocalRotation);
        if (Trigger == AnimTrigger.Enable) Play();
    }

    protected override void OnStart()
    {
        if (Trigger == AnimTrigger.Start) Play();
    }

    protected override void OnDisable()
    {
        Stop();
        if (Rest == AnimRest.Keep) return;
        GameObject.LocalScale = restScale;
        GameObject.LocalRotation = restRotation;
        foreach (var step in Steps)
        {
            // The place is restored only if a step moves it, so an animation of scale alone does
            // not undo a move made by other code.
            if (step.Offset != null) GameObject.AnchoredPosition = restPosition;
        }
    }

    private void Add(AnimStep step)
    {
        // Only the first tween of a step follows WithLast; the others join it.
        var beside = step.WithLast;
        if (step.Offset is { } offset) Put(GameObject.TweenAnchoredPosition(restPosition + offset, step.Seconds));
        if (step.Scale is { } scale) Put(GameObject.TweenScale(restScale * scale, step.Seconds));
        if (step.ScaleX is { } width) Put(GameObject.TweenScaleX(restScale.X * width, step.Seconds));
        if (step.ScaleY is { } height) Put(GameObject.TweenScaleY(restScale.Y * height, step.Seconds));
        // Unlike place and scale, the angle is absolute and not added to the resting turn.
        if (step.Rotation is { } angle) Put(GameObject.TweenRotation(angle, step.Seconds));
        if (step.Alpha is { } alpha) Put(Fade(alpha, step.Seconds));
        // The wait makes a step last its full time even if it sets nothing, and carries its
        // callback. It gets the delay too: with Delay 0.2 and Seconds 0.5, Done comes after 0.7
        // seconds.
        var end = GameObject.TweenWait(step.Seconds);
        if (step.Done != null) end.OnDone(step.Done);
        Put(end);

        void Put(Tween tween)
        {
            // Skips the empty tween that Fade returns when there is neither group nor graphic.
            if (!tween.IsPlaying) return;
            tween.Delay(step.Delay).Ease(step.Ease);
            playing = beside ? playing.With(tween) : playing.Then(tween);
            beside = true;
        }
    }

    /// <summary>
    /// A canvas group takes precedence over a graphic.
    /// </summary>
    private Tween Fade(float alpha, float seconds) =>
        Get<CanvasGroup>() is { } group ? group.TweenAlpha(alpha, seconds) : Get<Graphic>() is { } graphic ? graphic.TweenAlpha(alpha, seconds) : default;
}
