namespace Talmoria;

/// <summary>Praises the player with a word on a ribbon and a smiling face.</summary>
public sealed class PlayYummy : Component
{
    public const float ShownTime = 2;

    private const float FadeStart = 1.5f;
    private const float FadeTime = 0.25f;
    private const float SmileSize = 0.75f;

    /// <summary>At the beginning of the ribbon.</summary>
    private static readonly Vector2 SmilePlace = new(-134, -36);

    /// <summary>The ribbon.</summary>
    public Rig ObjSkeleton = null!;
    public Rig ObjSmile = null!;

    private Label word = null!;

    /// <summary>Shows one of three words.</summary>
    public void PlayAnim()
    {
        var (name, size) = Chance.Range(1, 4) switch
        {
            3 => ("yummy", 40),
            2 => ("tasty", 50),
            _ => ("good", 50),
        };
        ObjSkeleton.GameObject.LocalScale = new Vector2(size / 50f);
        ObjSkeleton.SetAnimation(name, false);
        ObjSmile.SetAnimation("smile", false);
        word.Bind("Gameplay/" + name);
        Delay(HideObject, ShownTime);
    }

    public void HideObject() => GameObject.SetActive(false);

    protected override void OnEnable() => PlayAnim();

    protected override void OnLateFrame()
    {
        var place = ObjSkeleton.PlaceOf("word");
        word.Alpha = Math.Clamp(1 - (ObjSkeleton.Time - FadeStart) / FadeTime, 0, 1);
        word.GameObject.LocalPosition = place.Translation;
        word.GameObject.LocalScale = new Vector2(new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());
    }

    [Template("Prefab/Praise")]
    private static GameObject Build()
    {
        var root = new GameObject("Praise") { Size = new Vector2(300, 200) };
        return root.Add<PlayYummy>(praise =>
        {
            praise.ObjSkeleton = Figure("Ribbon");
            praise.ObjSmile = Figure("Smile");
            praise.ObjSmile.GameObject.LocalPosition = SmilePlace;
            praise.ObjSmile.GameObject.LocalScale = new Vector2(SmileSize);
            praise.word = praise.ObjSkeleton.GameObject.Text("", 0, 0, 190, 60, 44, "Pink");
        }).GameObject;

        Rig Figure(string name) => root.Area(name, 0, 0, 0, 0).Add<Rig>(static rig => (rig.DataName, rig.TakesTaps) = ("rigs/praise", false));
    }
}
