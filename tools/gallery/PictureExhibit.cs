namespace Talmoria.Gallery;

/// <summary>A picture in its own size, or as large as the stage allows.</summary>
internal sealed class PictureExhibit(string name) : Exhibit("picture", name)
{
    private const string Stretched = "Stretched";

    public override IReadOnlyList<string> States => Pictures.Get(Name).Slice == null ? [] : ["Natural size", Stretched];

    public override void Show(GameObject stage, GameObject popups, string? state)
    {
        var picture = Pictures.Get(Name);
        var room = stage.Size;
        var scale = Math.Min(1, Math.Min(room.X / picture.Size.X, room.Y / picture.Size.Y));
        var shown = new GameObject(Name, stage) { Size = state == Stretched ? room * 0.8f : picture.Size * scale };
        shown.Add<Image>(image => image.Picture = picture);
        shown.Add<ControCam>();
    }
}
