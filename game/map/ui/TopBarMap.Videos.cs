namespace Talmoria;

// The sign below the gems: how many videos the balloons still bring today, or how long until there are new ones.
public sealed partial class TopBarMap
{
    private GameObject videoSign = null!;

    private void AddVideoSign()
    {
        var sign = gems.Root.Counter("ui/icon/balloon", 4, -52, 116, "", height: 42);
        videoSign = sign.Root;
        videoSign.Add<PressArea>(static area => area.Click = ShowWatchAd);
        var mark = sign.Icon.GameObject.Picture("map/balloon_play", 13, -15, 24);
        Bind(EventName.ChangeTextNumVideo, sign.Text, nameof(Label.Text));
        Bind(EventName.ChangeTextTimeVideo, sign.Text, nameof(Label.Text));
        Bind(EventName.ChangeActiveBtnVideo, mark, nameof(Image.Enabled));
        videoSign.SetActive(false);
    }

    // Whoever is told about it first has to show it.
    private void Bind(EventName what, Component component, string member) =>
        GameObject.Add<EventDataBinder>(binder => (binder.eventName, binder.component, binder.field) = ($"{what}", component, member));

    private void ShowVideoSign() => ShowVideos(videoSign, "balloons", "WatchAd/Title", ManageAdsButtonMap.OpenAdsButton != 0);

    private static void ShowWatchAd()
    {
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitWatchAd();
    }
}
