using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class BundleTests
{
    [Fact]
    public void A_dropped_bundle_takes_its_pictures_and_rigs_along_and_brings_them_back()
    {
        using var game = new HeadlessGame();
        Assert.True(Bundles.Load("res2"));
        var picture = AtlasFile.Open(ContentFolder.File("res2.atlas")).Pictures[0].Name;
        var image = Scenes.Current.Add("shown").Add<Image>(image => image.PictureName = picture);
        Bundles.Unload("res2");
        Bundles.Load("res2");
        Assert.Same(Pictures.Find(picture), image.Picture);
        Assert.NotEmpty(Rigs.Names);
        Bundles.Unload("res2");
        Assert.Equal((null, false), (Pictures.Find(picture), Bundles.IsLoaded("res2")));
        Assert.Empty(Rigs.Names);

        game.FailsOnErrors = false;
        Assert.False(Bundles.Load("res99"));
    }
}
