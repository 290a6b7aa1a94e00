namespace Talmoria;

/// <summary>The pictures that all booster buttons share.</summary>
public sealed record BoosterSprite(Picture sprBgLock, Picture sprBgNotUse, Picture sprBgUse, Picture sprBGInfinity, Picture sprCircleNomal, Picture sprCircleAdd)
{
    /// <summary>The set that the game uses.</summary>
    public static BoosterSprite Load()
    {
        return new BoosterSprite(Named("slot_locked"), Named("slot"), Named("slot_chosen"), Named("slot_infinite"), Named("count"), Named("plus"));

        static Picture Named(string name) => Pictures.Get("ui/boost/" + name);
    }
}
