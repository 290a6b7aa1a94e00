namespace Talmoria;

/// <summary>A panel to wait with: things slide in again and again while a bar fills.</summary>
public sealed class LoadingAnimation : Component
{
    private const float SlideTime = 0.4f;
    private const float Again = 3;
    private const float Fullest = 0.97f;

    /// <summary>What slides in from above, one after the other.</summary>
    public List<GameObject> item = [];

    /// <summary>What slides in from the left.</summary>
    public GameObject? disk;

    /// <summary>Carries the picture that fills.</summary>
    public GameObject slider = null!;

    /// <summary>Carries the text.</summary>
    public GameObject sliderText = null!;

    /// <summary>Seconds until the bar is full.</summary>
    public float timeLoad = 3;

    private readonly Dictionary<GameObject, Vector2> places = [];
    private string loading = "";

    /// <summary>Starts the show.</summary>
    public void beginAnimLoading()
    {
        Repeat(Animation, 0, Again);
        GameObject.TweenFloat(0, Fullest, timeLoad, changeVals);
    }

    /// <summary>Shows how much is done, from 0 to 1.</summary>
    public void changeVals(float val)
    {
        slider.Get<Image>()!.FillAmount = val;
        sliderText.Get<Label>()!.Text = $"{(int)(val * 100)}%";
    }

    /// <summary>Lets everything slide in once.</summary>
    public void Animation()
    {
        GameObject.Position = Vector2.Zero;
        if (disk != null) Slide(disk, new Vector2(-1000, PlaceOf(disk).Y), 0);
        for (var i = 0; i < item.Count; i++) Slide(item[i], new Vector2(PlaceOf(item[i]).X, 600), 0.5f + 0.2f * i);
    }

    protected override void OnEnable()
    {
        loading = $"{Localization.Translate("Loading")}...";
        Scenes.Find("Canvas")?.Find("Firework")?.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        var text = sliderText.Get<Label>()!;
        text.Text = loading;
        text.Alpha = 1 - MathF.Abs((float)(Clock.Time % 2) - 1);
    }

    private Vector2 PlaceOf(GameObject thing) => places.TryGetValue(thing, out var place) ? place : places[thing] = thing.LocalPosition;

    private void Slide(GameObject thing, Vector2 from, float delay)
    {
        thing.LocalPosition = from;
        thing.TweenLocalPosition(PlaceOf(thing), SlideTime).Delay(delay);
    }
}
