namespace Talmoria;

/// <summary>The free places for hearts that others send. One that was asked for keeps its place until the answer comes, however slow that is.</summary>
internal static class HeartRoom
{
    private static int underWay;

    /// <summary>How many more hearts can be asked for now.</summary>
    public static int Free => GameSetting.CheckImmortalHeart() ? 0 : Math.Max(0, GameConstan.maxHeart - GameConstan.GetHeart() - underWay);

    public static void Keep() => underWay++;

    /// <summary>A heart has come, or doesn't come; tells whether there is still a place for it.</summary>
    public static bool Take()
    {
        underWay--;
        return Free > 0;
    }

    [OnGameStart]
    private static void Reset() => underWay = 0;
}
