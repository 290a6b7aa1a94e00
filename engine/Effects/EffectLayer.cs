namespace Talmoria.Engine;

/// <summary>One kind of particle of an effect. All of it is a formula of the particle's number and age, in picture pixels with y downwards.</summary>
internal sealed class EffectLayer
{
    public required PictureSlot[] Pictures { get; init; }

    /// <summary>Particles of the single burst; a layer with a <see cref="Rate"/> has none.</summary>
    public int Count { get; init; }

    /// <summary>Particles in a second.</summary>
    public float Rate { get; init; }

    /// <summary>Canvas units between two births at most, however fast the effect moves; 0 for no limit.</summary>
    public float Gap { get; init; }

    /// <summary>How long they go on being born.</summary>
    public float Time { get; init; }

    public float Delay { get; init; }

    public Spread Life { get; init; }

    public Spread Speed { get; init; }

    public float Angle { get; init; }

    public float AngleSpread { get; init; }

    /// <summary>Spreads the directions of a burst evenly.</summary>
    public bool IsEven { get; init; }

    public float Drag { get; init; }

    public float Gravity { get; init; }

    public Vector2 Place { get; init; }

    public Vector2? Area { get; init; }

    /// <summary>How far out particles are born along their direction.</summary>
    public float Ring { get; init; }

    /// <summary>Width and frequency of a swing to the sides.</summary>
    public Vector2? Wave { get; init; }

    /// <summary>How often in a second the particle turns about its upright axis.</summary>
    public Spread? Flutter { get; init; }

    public Spread Size { get; init; }

    public Spread Rotation { get; init; }

    public Spread Spin { get; init; }

    /// <summary>Whether the right side of the picture points where the particle flies.</summary>
    public bool IsAligned { get; init; }

    /// <summary>With a speed the pictures are the frames of a film; 0 gives each particle one of them.</summary>
    public float FramesPerSecond { get; init; }

    public AgeCurve? SizeOverLife { get; init; }

    public AgeCurve? AlphaOverLife { get; init; }

    public Color[] Colors { get; init; } = [];

    public Color? EndColor { get; init; }

    public Blend Blend { get; init; }

    /// <summary>Draws one particle; the matrix leads from canvas units around the place of birth to the canvas.</summary>
    public void Draw(Painter painter, in Matrix3x2 canvas, ulong seed, int number, float age, Color tint)
    {
        var dice = new Dice(seed + (ulong)number);
        var life = Life.Draw(ref dice);
        if (age < 0 || age >= life) return;
        var part = age / life;
        var angle = Angle + (dice.Next() - 0.5f) * AngleSpread;
        var speed = Speed.Draw(ref dice);
        if (IsEven && Count > 0) angle = Angle + AngleSpread * (number + 0.5f) / Count - AngleSpread / 2;
        var (up, right) = MathF.SinCos(angle * MathF.PI / 180);
        var direction = new Vector2(right, up);
        var slowed = MathF.Exp(-Drag * age);
        var place = Place + direction * (speed * (Drag > 0 ? (1 - slowed) / Drag : age) + Ring) + new Vector2(0, Gravity * age * age / 2);
        if (Area is { } area) place += new Vector2((dice.Next() - 0.5f) * area.X, (dice.Next() - 0.5f) * area.Y);
        if (Wave is { } wave) place.X += MathF.Sin((age * wave.Y + dice.Next()) * MathF.Tau) * wave.X * Math.Min(1, part * 4);
        var size = Size.Draw(ref dice) * (SizeOverLife?.At(part) ?? 1);
        var alpha = AlphaOverLife?.At(part) ?? 1;
        var turn = Rotation.Draw(ref dice) + Spin.Draw(ref dice) * age;
        if (IsAligned) turn = MathF.Atan2(direction.Y * speed * slowed + Gravity * age, direction.X * speed * slowed) * 180 / MathF.PI;
        var flip = Flutter is { } flutter ? MathF.Cos((flutter.Draw(ref dice) * age + dice.Next()) * MathF.Tau) : 1;
        var first = dice.Next(Pictures.Length);
        var picture = Pictures[FramesPerSecond > 0 ? (int)(age * FramesPerSecond + first) % Pictures.Length : first].Picture;
        if (size <= 0 || alpha <= 0) return;
        if (Colors.Length > 0) tint *= ColorAt(Colors[dice.Next(Colors.Length)], part);
        else if (EndColor != null) tint *= ColorAt(Color.White, part);

        var width = size / Picture.PixelsPerUnit;
        var height = width * picture.Size.Y / picture.Size.X;
        var own = Matrix3x2.CreateScale(flip, 1) * Matrix3x2.CreateRotation(-turn * MathF.PI / 180);
        own.Translation = new Vector2(place.X, -place.Y) / Picture.PixelsPerUnit;
        painter.Draw(picture, own * canvas, new Rect(-width / 2, -height / 2, width, height), tint.WithAlpha(tint.A * Math.Min(1, alpha)), Blend);
    }

    private Color ColorAt(Color start, float part) => EndColor is { } end ? Color.Lerp(start, end, part) : start;
}
