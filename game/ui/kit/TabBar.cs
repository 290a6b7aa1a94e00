namespace Talmoria;

/// <summary>A row of tabs on the upper edge of a panel, one of them in front.</summary>
public sealed class TabBar : Component
{
    private const float OnHeight = 73;
    private const float OffHeight = 66;

    private readonly List<Image> tabs = [];
    private readonly List<Label> labels = [];
    private readonly List<GameObject> pages = [];

    /// <summary>The tab in front.</summary>
    public int Selected { get; private set; }

    /// <summary>Receives the number of a tab that the player has chosen.</summary>
    public Action<int>? Chosen { get; set; }

    /// <summary>Adds a tab by its term, with the page that is shown while it is in front.</summary>
    public Button Add(string term, float width, GameObject? page = null)
    {
        var index = tabs.Count;
        var tab = GameObject.Fill("ui/button/tab_off", 0, 0, width, OffHeight);
        tab.GameObject.Anchor = Vector2.Zero;
        tab.GameObject.Pivot = Vector2.Zero;
        var label = tab.GameObject.Term(term, 0, 3, width - 36, 32, 24);
        tabs.Add(tab);
        labels.Add(label);
        pages.Add(page ?? new GameObject("Page"));
        Select(Selected);
        Arrange();
        return tab.MakeButton(() =>
        {
            Select(index);
            Chosen?.Invoke(index);
        });
    }

    /// <summary>A tab, for marks of its own.</summary>
    public GameObject TabAt(int index) => tabs[index].GameObject;

    /// <summary>Shows or hides a tab; the others close up.</summary>
    public void Offer(int index, bool isOffered)
    {
        tabs[index].GameObject.SetActive(isOffered);
        Arrange();
    }

    /// <summary>Brings a tab and its page to the front.</summary>
    public void Select(int index)
    {
        Selected = index;
        for (var i = 0; i < tabs.Count; i++)
        {
            var isOn = i == index;
            tabs[i].PictureName = isOn ? "ui/button/tab_on" : "ui/button/tab_off";
            tabs[i].GameObject.Size = new Vector2(tabs[i].GameObject.Size.X, isOn ? OnHeight : OffHeight);
            labels[i].Style = isOn ? "Ink" : "Brown";
            pages[i].SetActive(isOn);
        }
    }

    private void Arrange()
    {
        var left = 0f;
        foreach (var tab in tabs.Where(static tab => tab.GameObject.ActiveSelf))
        {
            tab.GameObject.AnchoredPosition = new Vector2(left, 0);
            left += tab.GameObject.Size.X;
        }
    }
}
