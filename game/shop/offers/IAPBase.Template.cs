namespace Talmoria;

// One frame for all packs; they differ in colours and picture.
public abstract partial class IAPBase
{
    private const int MostInRow = 4;

    private GameObject contents = null!;
    private Button take = null!;
    private GameObject clock = null!;
    private EFPopupBtn entrance = null!;

    /// <summary>What the pack looks like.</summary>
    protected Image Picture { get; private set; } = null!;

    /// <summary>Builds the window of an offer in its own colours.</summary>
    protected static GameObject Build<T>(string title, string picture, Tone frame, Tone ribbon, Action<PopupWindow, T>? more = null)
        where T : IAPBase, new()
    {
        Pictures.Load("feature");
        return Popup.Window<T>(typeof(T).Name, 860, 420, (window, popup) =>
        {
            window.Counters(true, true, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -40);
            panel.Rays(-206, 0, 400);
            window.Title(title, ribbon, 620);
            popup.Picture = panel.Breathing("feature/offer/" + picture, -206, 12, 400);
            popup.contents = panel.Fill("ui/panel/inner", 196, -2, 384, 270).GameObject;
            popup.take = panel.TakeButton(196, -192, 290, 84, click: popup.ClickTake);
            popup.clock = panel.Time(() => popup.Left, -206, -166).GameObject;
            popup.entrance = window.Entrance;
            window.PopIn(popup.Picture, popup.take);
            window.Close(popup.ClickClose);
            more?.Invoke(window, popup);
        }, "ui/panel/offer_" + Theme.NameOf(frame));
    }

    // Gems stand above everything else.
    private void ShowUIReward()
    {
        var full = contents.Area("Full", 0, 0, 1, 1);
        HelpingView.Add(contents, offer.Popup, full, contents.FurtherHelping(0, 30, 100, 350, 26), take);
        var cells = offer.Rewards.Where(static reward => reward.Type != REWARD_TYPE.Gems && reward.Quantity > 0).ToArray();
        if (offer.Gems > 0)
        {
            var height = cells.Length > 0 ? 88 : 0;
            full.Picture("ui/reward/gem", -58, height, 76);
            full.Text($"+{offer.Gems}", 46, height + 1, 136, 70, 54, "Purple", HorizontalAlign.Left);
        }
        var size = cells.Length switch { < MostInRow => 100, MostInRow => 82, _ => 76 };
        entrance.OneByOne(0.08f, full.Rewards(cells, 0, offer.Gems > 0 ? -26 : 0, size, rows: cells.Length > MostInRow ? 2 : 1).Select(static cell => cell.Back));
    }
}
