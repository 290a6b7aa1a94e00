using Microsoft.Xna.Framework.Audio;

namespace Talmoria.Engine;

/// <summary>A short sound, which is kept in memory once it has been decoded.</summary>
internal sealed class EffectPlayback(Task<SoundEffect?> effect, bool loops) : SpeakerPlayback(loops)
{
    protected override SoundEffectInstance? Prepare()
    {
        if (!effect.IsCompleted || effect.Result?.CreateInstance() is not { } instance) return null;
        instance.IsLooped = Loops;
        return instance;
    }
}
