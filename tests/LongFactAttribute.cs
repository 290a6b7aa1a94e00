namespace Talmoria;

/// <summary>A test that has no short form.</summary>
internal sealed class LongFactAttribute : FactAttribute
{
    public LongFactAttribute()
    {
        if (!LongRun.IsOn) Skip = "takes minutes; TALMORIA_LONG=1 runs it";
    }
}
