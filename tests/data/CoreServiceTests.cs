/*
 * Runs a headless game to check two services: the map music, which must carry on while the world
 * stays the same, and the picture cache on disk, which must drop a picture it can't load. xUnit
 * makes a new instance for each test, so neither test sees the other's game.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Music of the maps, and pictures that are kept on the disk.</summary>
public sealed class CoreServiceTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_music_of_a_world_goes_on_until_another_world_comes()
    {
        var music = AudioManage.instance.Music;
        GameSetting.GoTo(1);
        AudioManage.instance.PlayMusicMap();
        Assert.True(music.IsPlaying);
        // Loop serves as a mark here: a restart of the track would set it to true again, as the
        // change to world 2 does below.
        music.Loop = false;
        AudioManage.instance.PlayMusicMap();
        Assert.False(music.Loop);
        GameSetting.GoTo(2);
        AudioManage.instance.PlayMusicMap();
        Assert.Equal((true, "Music_map_2"), (music.Loop, music.Clip!.Name));
        (GameSetting.VolumeMap, GameSetting.VolumeMap3) = (0.4f, 0.7f);
        AudioManage.instance.PlayMusicMap();
        Assert.Equal(0.4f, music.Volume);
        AudioManage.instance.PlayMusicRes1();
        Assert.Equal(1, music.Volume);
    }

    [Fact]
    public void A_kept_picture_is_shown_again_and_a_damaged_one_is_fetched_anew()
    {
        const string Address = "https://example.org/a/../b.png?size=2";
        var png = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAMAAAAGCAIAAACJh7NbAAAAEElEQVR4nGP438AAQQwkswA6Oxrv2C4PHAAAAABJRU5ErkJggg==");
        Assert.Null(MyUtils.LoadImageCache(Address));
        MyUtils.CacheImage(png, Address);
        Assert.Equal(new System.Numerics.Vector2(2, 4), MyUtils.LoadImageCache(Address)!.Size);
        // Only the first 50 bytes are stored now, so loading has to give null and also delete the
        // file named by the address's MD5 sum.
        MyUtils.CacheImage(png[..50], Address);
        Assert.Null(MyUtils.LoadImageCache(Address));
        Assert.False(DataFolder.Exists($"CachedImages/{MyUtils.Md5Sum(Address)}"));
    }
}
