using SkiaSharp;

namespace Talmoria.Engine.Tests;

public sealed class RemotePictureTests : IDisposable
{
    private const string Address = "https://faces.example/anna.jpg";
    private const string File = "user_datas/anna.jpg";

    private readonly HeadlessGame game = new();
    private readonly List<Picture> seen = [];

    private static RecordedWeb Web => (RecordedWeb)Services.Web;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_picture_is_fetched_once_and_then_comes_from_memory_or_its_file()
    {
        Web.Answer = static _ => new WebReply { Status = 200, Content = Encode(720, 480) };
        for (var i = 0; i < 3; i++) RemotePictures.Get(Address, File, seen.Add);
        Assert.True(game.WaitFor(() => seen.Count == 3));
        RemotePictures.Get(Address, File, seen.Add);
        Assert.Equal(new Vector2(128, 128) / Picture.PixelsPerUnit, seen[0].Size);
        Assert.Single(seen.Distinct());
        Assert.Single(Web.Requests);

        game.Restart();
        RemotePictures.Get(Address, File, seen.Add);
        Assert.True(game.WaitFor(() => seen.Count == 5));
        Assert.Empty(Web.Requests);
    }

    [Fact]
    public void What_is_no_picture_is_neither_kept_nor_shown_and_asked_for_again()
    {
        byte[] content = [1, 2, 3];
        Web.Answer = _ => new WebReply { Status = 200, Content = content };
        DataFolder.Write(File, [4, 5]);
        RemotePictures.Get(Address, File, seen.Add);
        Assert.False(game.WaitFor(() => seen.Count > 0 || !Equal([4, 5]), 0.3));
        content = Encode(40, 40);
        RemotePictures.Get(Address, File, seen.Add);
        Assert.True(game.WaitFor(() => seen.Count == 1));
        Assert.True(Equal(content));
        Assert.Equal(2, Web.Requests.Count);
    }

    [Fact]
    public void After_the_logout_nothing_more_arrives()
    {
        Web.Answer = static _ => new WebReply { Status = 200, Content = Encode(40, 40) };
        RemotePictures.Get(Address, File, seen.Add);
        game.Step();
        RemotePictures.Clear();
        Assert.False(game.WaitFor(() => seen.Count > 0, 0.3));
    }

    private static bool Equal(byte[] content) => DataFolder.Read(File).AsSpan().SequenceEqual(content);

    private static byte[] Encode(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.Orange);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
