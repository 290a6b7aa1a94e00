namespace Talmoria;

// The way to free coins for a video, below the coins.
public sealed partial class TopBarMap
{
    private const int FirstVideoLevel = 6;
    private const float CheckEvery = 10;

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
        var isOpen = GameSetting.STATUSGAME == STATUSGAME.SceneMap && GameData.OnGetLevel(1) >= FirstVideoLevel && FreeCoins.Free.IsOpen;
        objWatchAds.SetActive(isOpen);
        if (isOpen && !wobble.IsPlaying) wobble.RunDotween();
    }
}
