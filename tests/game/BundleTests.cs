using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class BundleTests
{
    [Fact]
    public void A_dropped_bundle_takes_its_pictures_and_rigs_along()
    {
        using var game = new HeadlessGame();
        Assert.True(Bundles.Load("res2"));
        var picture = AtlasFile.Open(ContentFolder.File("res2.atlas")).Pictures[0].Name;
        Assert.NotNull(Pictures.Find(picture));
        Assert.NotEmpty(Rigs.Names);
        Bundles.Unload("res2");
        Assert.Equal((null, false), (Pictures.Find(picture), Bundles.IsLoaded("res2")));
        Assert.Empty(Rigs.Names);

        game.FailsOnErrors = false;
        Assert.False(Bundles.Load("res99"));
    }
}
