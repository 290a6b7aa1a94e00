namespace Talmoria;

/// <summary>Leads from one scene to the next.</summary>
public static partial class LoadingNew
{
    public static void LoadingData(int buildIndex) => Scenes.Load(buildIndex);

    public static void LoadingDataByName(string name) => Scenes.Load(name);
}
