namespace Talmoria;

/// <summary>Tells how many of the keys that a landmark needs are there, and leads to a level that has a missing one.</summary>
public sealed class NewLandmark : PopupBase
{
    private static Instance<NewLandmark> instance;

    private ProgressView progress = null!;
    private Image sight = null!;

    public static NewLandmark? Instance => instance.Value;

    /// <summary>The keys that it takes.</summary>
    public int Maxkey { get; private set; }

    /// <summary>The picture of a landmark that is named by its figure.</summary>
    public static string PictureOf(string figure) => figure.Replace("map/lm_", "feature/map/landmark_", StringComparison.Ordinal);

    public void OpenWith(int keys, string figure)
    {
        Maxkey = keys;
        sight.PictureName = PictureOf(figure);
        progress.Bar.Value = keys > 0 ? Math.Min(1, (float)KeyLock.Keys / keys) : 0;
        progress.Text.Text = $"{KeyLock.Keys}/{keys}";
    }

    /// <summary>Opens the level that brings the next key.</summary>
    public void FindKey()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        ManageLevel.Instance?.AutoShowLevelKey();
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/NewLandmark")]
    private static GameObject Build() => Popup.Window<NewLandmark>("NewLandmark", 600, 470, (window, popup) =>
    {
        window.Title("HeaderNewLandMark", Tone.Blue);
        window.Close(popup.Hide);
        popup.sight = window.Panel.Icon("feature/map/landmark_windmill", 0, 92, 240, 190);
        popup.progress = window.Panel.Progress(14, -24, 340);
        window.Panel.Picture("ui/reward/key", -160, -24, 58);
        window.Panel.Term("FindKey/Text", 0, -78, 500, 44, 24);
        var find = window.Panel.WideButton("Find", 0, -160, 240, click: popup.FindKey);
        window.PopIn(popup.sight, find);
    });
}
