namespace Talmoria;

public sealed partial class UIController
{
    /// <summary>Leads to another world, below the title picture.</summary>
    public void LoadingMap(int idMap)
    {
        if (LoadingController.Instance == null && Templates.Create("Map/Loading") is { } panel)
        {
            panel.Get<LoadingCover>()!.Keep();
            panel.SetActive(true);
        }
        LoadingController.Instance?.Download(idMap);
    }
}
