namespace Talmoria.Engine;

/// <summary>A figure of moving parts. Its root is the object's pivot.</summary>
public sealed class Rig : Graphic
{
    private struct Part
    {
        public RigTrack? Track;
        public PictureSlot? OwnPicture;
        public bool KeepsPicture;
        public PartPose Pose;
        public PictureSlot? Picture;
        public PartPose PoseBefore;
        public PictureSlot? PictureBefore;
        public Matrix3x2 Place;
        public float Alpha;
    }

    private readonly List<(string Part, PictureSlot? Picture)> exchanged = [];
    private RigData? data;
    private Playback playback;
    private string skin = "";
    private float blended = 1;
    [NotCloned] private Part[] parts = [];
    [NotCloned] private bool isPrepared;

    /// <summary>The figure; a new one begins in its setup pose with the starting animation.</summary>
    public RigData? Data
    {
        get => data;
        set
        {
            if (ReferenceEquals(data, value)) return;
            data = value;
            Initialize();
        }
    }

    /// <summary>The figure by its name.</summary>
    public string DataName
    {
        get => data?.Name ?? "";
        set => Data = value.Length == 0 ? null : Rigs.Get(value);
    }

    /// <summary>What plays when the rig wakes or is initialised again.</summary>
    public string StartingAnimation { get; set; } = "";

    public bool StartingLoop { get; set; } = true;

    /// <summary>The set of pictures that the figure wears; empty for its own ones.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            isPrepared = false;
        }
    }

    /// <summary>Colours the parts that take a dye.</summary>
    public Color Dye { get; set; } = Color.White;

    /// <summary>How fast time runs for the figure; 0 stops it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Keeps the figure still, whatever its time scale is.</summary>
    public bool Frozen { get; set; }

    /// <summary>Seconds in which one animation melts into the next.</summary>
    public float Blend { get; set; } = 0.12f;

    /// <summary>The animation that plays or has ended last; empty when there was none.</summary>
    public string Animation => playback.Animation?.Name ?? "";

    /// <summary>Seconds since the animation's beginning.</summary>
    public float Time
    {
        get => playback.Time;
        set => playback.Time = value;
    }

    /// <summary>Called with the animation's name whenever it reaches its end, in a loop after every round.</summary>
    public Action<string>? Completed { get; set; }

    /// <summary>Called with the name of each event that the animation passes.</summary>
    public Action<string>? Passed { get; set; }

    /// <summary>Plays an animation from its beginning; false when there is none of this name.</summary>
    public bool SetAnimation(string name, bool loop = true, float speed = 1)
    {
        if (data?.Find(name) is not { } animation) return false;
        if (playback.Animation != null && Blend > 0) RememberPose();
        playback.Start(animation, loop, speed);
        isPrepared = false;
        return true;
    }

    /// <summary>Whether the figure has an animation of this name.</summary>
    public bool Has(string animation) => data?.Has(animation) == true;

    /// <summary>The length of an animation in seconds; 0 when there is none.</summary>
    public float Length(string animation) => data?.Length(animation) ?? 0;

    /// <summary>Stops the animation and stands in the setup pose.</summary>
    public void Clear()
    {
        blended = 1;
        playback.Start(null, false, 1);
        isPrepared = false;
    }

    /// <summary>Goes back to the setup pose and plays the starting animation.</summary>
    public void Initialize()
    {
        Clear();
        if (StartingAnimation.Length > 0) SetAnimation(StartingAnimation, StartingLoop);
    }

    /// <summary>Gives a part another picture, whatever animation and skin say; an empty one hides it, null gives it back its own.</summary>
    public void SetPicture(string part, string? picture)
    {
        exchanged.RemoveAll(exchange => exchange.Part == part);
        if (picture != null) exchanged.Add((part, picture.Length > 0 ? new PictureSlot(picture) : null));
        isPrepared = false;
    }

    /// <summary>Where a part stands now, in the object's own space; for things that it holds.</summary>
    public Matrix3x2 PlaceOf(string part)
    {
        Pose();
        return data?.IndexOf(part) is { } index and >= 0 ? parts[index].Place : Matrix3x2.Identity;
    }

    protected internal override void Draw(Painter painter)
    {
        if (data == null || Color.A <= 0) return;
        Pose();
        if (painter.GroupAlpha == 1)
        {
            DrawParts(painter, data, Color);
            return;
        }
        // While a figure fades, nobody should see through one part what lies below it.
        var alpha = painter.GroupAlpha;
        painter.GroupAlpha = 1;
        painter.BeginGroup();
        DrawParts(painter, data, Color.WithAlpha(1));
        painter.GroupAlpha = alpha;
        painter.EndGroup(Color.A);
    }

    private void DrawParts(Painter painter, RigData figure, Color color)
    {
        var canvas = GameObject.World;
        foreach (var index in figure.DrawOrder)
        {
            ref var part = ref parts[index];
            if (part.Picture == null || part.Alpha <= 0) continue;
            var picture = part.Picture.Picture;
            var pivot = figure.Parts[index].Pivot;
            var tint = figure.Parts[index].IsDyed ? color * Dye : color;
            painter.Draw(
                picture, part.Place * canvas, new Rect(-pivot.X, pivot.Y - picture.Size.Y, picture.Size.X, picture.Size.Y),
                tint.WithAlpha(tint.A * Math.Min(1, part.Alpha)));
        }
    }

    protected override void OnWake()
    {
        if (playback.Animation == null) Initialize();
    }

    protected override void OnFrame()
    {
        if (Frozen || TimeScale <= 0) return;
        var seconds = Clock.Delta * TimeScale;
        if (blended < 1) blended += seconds / Blend;
        Playback.Advance(ref playback, seconds, Passed, Completed);
    }

    private void Pose()
    {
        if (data == null) return;
        if (!isPrepared) Prepare(data);
        var time = playback.Time;
        for (var i = 0; i < parts.Length; i++)
        {
            ref var part = ref parts[i];
            var rest = data.Parts[i];
            var pose = part.Track?.At(time) ?? PartPose.Rest;
            part.Picture = part.KeepsPicture || part.Track == null ? part.OwnPicture : part.Track.PictureAt(time, part.OwnPicture);
            if (blended < 1 && IsSteady(part, pose)) pose = PartPose.Blend(part.PoseBefore, pose, blended);
            part.Pose = pose;
            part.Alpha = rest.Alpha * pose.Alpha;
            part.Place = rest.At(pose);
            if (rest.Parent < 0) continue;
            part.Alpha *= parts[rest.Parent].Alpha;
            part.Place *= parts[rest.Parent].Place;
        }
    }

    // Only what shows the same thing before and after melts; all else changes at once.
    private static bool IsSteady(in Part part, in PartPose pose) => part.Picture == part.PictureBefore && pose.Alpha > 0 && part.PoseBefore.Alpha > 0;

    private void RememberPose()
    {
        Pose();
        foreach (ref var part in parts.AsSpan()) (part.PoseBefore, part.PictureBefore) = (part.Pose, part.Picture);
        blended = 0;
    }

    private void Prepare(RigData figure)
    {
        isPrepared = true;
        if (parts.Length != figure.Parts.Length) parts = new Part[figure.Parts.Length];
        var clothes = skin.Length > 0 ? figure.FindSkin(skin) : null;
        if (skin.Length > 0 && clothes == null) Log.WarningOnce($"the rig \"{figure.Name}\" has no skin \"{skin}\"");
        for (var i = 0; i < parts.Length; i++)
        {
            var rest = figure.Parts[i];
            parts[i].Track = null;
            parts[i].KeepsPicture = rest.IsHidden;
            parts[i].OwnPicture = rest.IsHidden ? null : clothes != null && clothes.TryGetValue(i, out var worn) ? worn : rest.Picture;
        }
        foreach (var track in playback.Animation?.Tracks ?? []) parts[track.Part].Track = track;
        foreach (var (name, picture) in exchanged)
        {
            if (figure.IndexOf(name) is var index and >= 0) (parts[index].KeepsPicture, parts[index].OwnPicture) = (true, picture);
        }
    }
}
