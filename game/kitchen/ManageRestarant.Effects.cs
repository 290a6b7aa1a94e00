namespace Talmoria;

// How the kitchen answers: sparks at every tap, smoke over burnt food, and a bin that opens.
public partial class ManageRestarant
{
    public ItemSpine? bin;

    /// <summary>Lies over everything in the kitchen.</summary>
    public GameObject? effects;

    /// <summary>Plays an effect at a place on the canvas.</summary>
    public static void ShowEffect(string name, Vector2 place)
    {
        if (Instance?.effects is { } parent) Effects.Play(name, place, parent);
    }

    /// <summary>Something falls into the bin; without a bin it is gone in a puff.</summary>
    public static void ThrowAway(GameObject thrown)
    {
        AudioManage.instance.PlaySoundTrash();
        if (Instance?.bin is not { } can)
        {
            ShowEffect("thrown_away", thrown.Position);
            return;
        }
        can.PlayItemClickEffect();
        ShowEffect("thrown_away", can.GameObject.ToCanvas(BinMouth));
    }

    private static readonly Vector2 BinMouth = new(0, 110);
}
