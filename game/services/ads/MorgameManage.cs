namespace Talmoria;

/// <summary>Lists the other games of the house.</summary>
public sealed class MorgameManage : PopupBase
{
    private RecyclingList LstItem = null!;
    private GameObject nothing = null!;

    public void HideMoregame() => Hide();

    protected override void OnEnable()
    {
        nothing.SetActive(GameSetting.LstAppName.Count == 0);
        LstItem.Begin(GameSetting.LstAppName.Count, ItemAt);
    }

    private GameObject? ItemAt(int index)
    {
        var row = LstItem.Take(AppItem.Path);
        row?.Get<AppItem>()!.ShowApp(index + 1, GameSetting.LstAppName[index], GameSetting.LstLinkGoodglePlay[index]);
        return row;
    }

    [Template("Prefabs/MoreGames")]
    private static GameObject Build() => Popup.Window<MorgameManage>("MoreGames", 720, 500, static (window, popup) =>
    {
        window.Title("MoreGames/Title", Tone.Orange);
        window.Close(popup.HideMoregame);
        var board = window.Panel.Fill("ui/panel/board", 0, -18, 664, 400).GameObject;
        popup.LstItem = board.List(0, 0, 620, 372, AppItem.Height, 0);
        popup.nothing = board.Area("Nothing", 0, 0, 0, 0);
        popup.nothing.Picture("dish/pancakes", 0, 40, 260);
        popup.nothing.Term("MoreGames/Empty", 0, -118, 560, 70, 27);
    });
}
