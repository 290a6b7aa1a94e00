/*
 * Puts a round video button under the coins and decides when it may be seen. AddFreeCoins builds
 * it hidden, so it has to run before CheckActiveObjWatchAds, which shows or hides it. That check
 * also needs the sign from AddVideoSign, and both go through the same test in ShowVideos.
 */
namespace Talmoria;

// The way to free coins for a video, below the coins.
public sealed partial class TopBarMap
{
    private const float CheckEvery = 1;

    private AnimationButtonScale wobble = null!;

    /// <summary>Leads to free coins while there are some.</summary>
    public GameObject objWatchAds { get; private set; } = null!;

    public void ShowFreeCoins()
    {
        if (GameSetting.STATUSGAME != STATUSGAME.SceneMap || DownloadBundleMap.Instance != null) return;
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitFreeCoins();
    }

    private void AddFreeCoins()
    {
        var button = coins.Root.RoundButton("ui/button/video", 52, -52, 46, ShowFreeCoins);
        objWatchAds = button.GameObject;
        wobble = objWatchAds.Add<AnimationButtonScale>();
        objWatchAds.SetActive(false);
    }

    private void CheckActiveObjWatchAds()
    {
        ShowVideos(objWatchAds, "free_coins", "FreeCoins/Title", FreeCoins.Free.IsOpen);
        // Looks again only at a sign that is already out, so this can hide it but never bring it
        // out.
        if (videoSign.ActiveSelf) ShowVideoSign();
        if (objWatchAds.ActiveSelf && !wobble.IsPlaying) wobble.RunDotween();
    }

    private static void ShowVideos(GameObject way, string name, string term, bool isOpen)
    {
        // Admits is asked last, only when scene and level already fit.
        way.SetActive(isOpen && GameSetting.STATUSGAME == STATUSGAME.SceneMap && GameData.OnGetLevel(1) >= MapNewcomers.LevelOfMoreVideos && MapNewcomers.Admits(name));
        if (way.ActiveSelf) MapGreeting.Offer(name, way, term, -Vector2.UnitY);
    }
}
