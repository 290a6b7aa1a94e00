namespace Talmoria;

/// <summary>Something that stands in a decoration area: a picture, a figure or an effect, with its foot at its place.</summary>
public class DecorateThing
{
    public float x { get; set; }

    public float y { get; set; }

    public string svg { get; set; } = "";

    public string rig { get; set; } = "";

    public string anim { get; set; } = "idle";

    public string fx { get; set; } = "";

    /// <summary>Its size against the picture's own.</summary>
    public float s { get; set; } = 1;

    /// <summary>The foot as a part of the picture, from its upper left corner.</summary>
    public float px { get; set; } = 0.5f;

    public float py { get; set; } = 0.5f;

    /// <summary>Whether it looks the other way.</summary>
    public bool flip { get; set; }

    /// <summary>Its number among everything in the area, counted from the back.</summary>
    public int order { get; set; }

    /// <summary>The look of its object with which it is seen; 0 for all of them.</summary>
    public int look { get; set; }

    /// <summary>How fast and how far it goes to and fro; empty for what stays.</summary>
    public float[] roam { get; set; } = [];

    /// <summary>Puts it below a parent. It takes no taps.</summary>
    public GameObject Create(GameObject parent)
    {
        var thing = new GameObject(Path.GetFileNameWithoutExtension(svg + rig + fx), parent) { LocalPosition = new Vector2(x, y), LocalScale = new Vector2(flip ? -s : s, s) };
        if (fx.Length > 0) thing.Add<Effect>(effect => effect.DataName = fx);
        else if (rig.Length > 0) thing.Add<Rig>(figure => (figure.DataName, figure.StartingAnimation, figure.TakesTaps) = (MapThing.NameOf(rig), anim, false)).Time = Chance.Range(0f, 3f);
        else Show(thing, MapThing.NameOf(svg));
        if (roam is [var speed, var reach]) thing.Add<Roaming>(roaming => (roaming.Speed, roaming.Reach) = (speed, reach));
        return thing;
    }

    /// <summary>Gives an object a picture that stands on its foot.</summary>
    public Image Show(GameObject thing, string picture)
    {
        thing.Pivot = new Vector2(px, 1 - py);
        var shown = thing.Add<Image>(image => (image.PictureName, image.TakesTaps) = (picture, false));
        shown.SetNativeSize();
        return shown;
    }
}
