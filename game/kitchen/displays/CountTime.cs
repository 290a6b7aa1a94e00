namespace Talmoria;

/// <summary>Lives through all scenes for screens that show a time.</summary>
public sealed class CountTime : SingletonPersistent<CountTime>
{
    /// <summary>Hearts count for themselves; nothing is left to do here.</summary>
    public void CountTimeHeart(string strTime, Label txtTime, int typeDate) { }
}
