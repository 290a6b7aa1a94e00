namespace Talmoria;

/// <summary>A friend who can be chosen for a heart, or whose heart can be taken.</summary>
public sealed class SocialItemAskLives : Component
{
    public const string Path = "Prefabs/Social/SocialItemAskLives";
    public const float Height = 86;

    private const float Width = 690;

    private HeartEntry entry = null!;
    private HeartPage page = null!;
    private Image back = null!;
    private FriendFace face = null!;
    private Label txtStars = null!;
    private Image _checkItem = null!;
    private Button btnTake = null!;

    internal void SetData(HeartEntry shown, HeartPage list)
    {
        (entry, page) = (shown, list);
        face.Show(entry.Friend, entry.Name, entry.Note);
        txtStars.GameObject.Parent!.SetActive(entry.Note.Length == 0);
        txtStars.Text = $"{GameSetting._lstInfoFriends.GetValueOrDefault(entry.Friend)?.star}";
        var isChosen = page.Chosen?.Contains(entry.Key) == true;
        back.PictureName = isChosen ? "ui/panel/note_own" : "ui/panel/note";
        back.TakesTaps = page.Chosen != null;
        _checkItem.GameObject.SetActive(page.Chosen != null);
        _checkItem.PictureName = HeartPage.MarkOf(isChosen);
        btnTake.GameObject.SetActive(page.Chosen == null);
        btnTake.Interactable = true;
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("SocialItemAskLives") { Size = new Vector2(Width, Height) };
        return root.Add<SocialItemAskLives>(item =>
        {
            item.back = root.Fill("ui/panel/note", 0, 0, Width, Height);
            item.back.MakeButton(() => item.page.Press(item.entry.Key)).PressScale = 0.98f;
            var row = item.back.GameObject;
            item.face = new FriendFace(row, -290, 78);
            item.txtStars = row.Picture("ui/star", 136, 2, 46).GameObject.Text("", 62, 0, 74, 36, 26);
            item._checkItem = row.Picture("ui/button/check_off", 292, 0, 54);
            item.btnTake = row.IconButton("ui/heart", "", 230, 0, 196, height: 60, click: item.Take);
            item.btnTake.LabelOf().Bind("F29");
        }).GameObject;
    }

    // One tap asks once; the row is gone or comes back with the answer.
    private void Take()
    {
        btnTake.Interactable = false;
        page.Press(entry.Key);
    }
}
