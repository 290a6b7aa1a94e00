namespace Talmoria.Engine.Tests;

/// <summary>A test that is skipped where no font has emojis; none comes with the game.</summary>
public sealed class EmojiFactAttribute : FactAttribute
{
    public EmojiFactAttribute()
    {
        if (!TextStyles.CanWrite("👩")) Skip = "this machine has no font with emojis";
    }
}
