namespace Talmoria.Engine;

/// <summary>Plays the animations of a rig on the objects below its own: each track moves the child of its name around its resting place.</summary>
public sealed class ClipPlayer : Component
{
    private sealed record Target(GameObject Object, Vector2 Place, float Rotation, Vector2 Scale, float Alpha, string Picture);

    private Playback playback;
    private RigData? data;
    [NotCloned] private Target?[]? targets;

    public RigData? Data
    {
        get => data;
        set
        {
            data = value;
            targets = null;
        }
    }

    public float TimeScale { get; set; } = 1;

    /// <summary>Called with the clip's name whenever it reaches its end.</summary>
    public Action<string>? Completed { get; set; }

    /// <summary>Called with the name of each event that the clip passes.</summary>
    public Action<string>? Passed { get; set; }

    /// <summary>Plays a clip from its beginning; false when there is none of this name.</summary>
    public bool Play(string name, bool loop = false, float speed = 1)
    {
        if (data?.Find(name) is not { } clip) return false;
        targets ??= [.. data.Parts.Select(part => FindTarget(part.Name))];
        playback.Start(clip, loop, speed);
        Apply();
        return true;
    }

    /// <summary>Ends the clip and puts everything back to its resting place.</summary>
    public void Stop()
    {
        playback.Start(null, false, 1);
        foreach (var target in targets ?? [])
        {
            if (target != null) Put(target, PartPose.Rest, target.Picture);
        }
    }

    protected override void OnFrame()
    {
        if (playback.Animation == null) return;
        Playback.Advance(ref playback, Clock.Delta * TimeScale, Passed, Completed);
        Apply();
    }

    private void Apply()
    {
        foreach (var track in playback.Animation?.Tracks ?? [])
        {
            if (targets?[track.Part] is { } target) Put(target, track.At(playback.Time), track.PictureAt(playback.Time, null)?.Picture.Name);
        }
    }

    private static void Put(Target target, in PartPose pose, string? picture)
    {
        var moved = target.Object;
        moved.AnchoredPosition = target.Place + pose.Offset;
        moved.LocalRotation = target.Rotation + pose.Rotation;
        moved.LocalScale = target.Scale * pose.Scale;
        if (moved.Get<CanvasGroup>() is { } group) group.Alpha = target.Alpha * pose.Alpha;
        else if (moved.Get<Graphic>() is { } graphic) graphic.Alpha = target.Alpha * pose.Alpha;
        if (picture != null && moved.Get<Image>() is { } image && image.PictureName != picture) image.PictureName = picture;
    }

    private Target? FindTarget(string name)
    {
        if (GameObject.Find(name) is not { } child) return null;
        var alpha = child.Get<CanvasGroup>()?.Alpha ?? child.Get<Graphic>()?.Alpha ?? 1;
        return new Target(child, child.AnchoredPosition, child.LocalRotation, child.LocalScale, alpha, child.Get<Image>()?.PictureName ?? "");
    }
}
