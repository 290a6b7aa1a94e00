using System.Globalization;

namespace Talmoria;

/// <summary>Asks the owner of the team whether a player may join.</summary>
public sealed class ItemMsgAcceptTeam : MessageItemBase
{
    public const string Path = Folder + "msg_request_join";

    private const double DoubleTap = 0.4;

    private TeamRequest answer = new();
    private AvatarController face = null!;
    private Label txtMsg = null!;

    public void ClickYes() => Answer("team_request_accept");

    public void ClickNo() => Answer("team_request_reject");

    protected override void UpdateUi()
    {
        answer = new TeamRequest();
        face.SetUI(data.user_id, data.avatar_id, data.avatar_frame, data.avatar_url);
        txtMsg.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("ItemMsgAcceptTeam/Question"), CookName.Of(data.user_id, data.fullname));
    }

    [Template(Path)]
    private static GameObject Build() => Create<ItemMsgAcceptTeam>(Path, static (root, item) =>
    {
        root.Size = new Vector2(ChatBubble.Width, 84);
        root.Fill("ui/panel/note", 0, 0, 600, 84);
        item.face = root.Face(-254, 0, 64);
        item.txtMsg = root.Said("", -64, 1, 300, 62, 21, align: HorizontalAlign.Left);
        root.WideButton("FlashSale/Yes", 148, 0, 92, height: 52, click: item.ClickYes);
        root.WideButton("FlashSale/No", 244, 0, 92, Tone.Red, 52, item.ClickNo);
    });

    // The question goes when the server has the answer.
    private void Answer(string protocol)
    {
        // The second tap of a double tap meets the next question.
        if (Clock.UnscaledTime < ChatController.instance?.ForgotAt + DoubleTap) return;
        AudioManage.instance.PlayButtonClick();
        if (!UIController.RequireInternet()) return;
        var request = data.request_id;
        answer.Send(protocol, [("user_id_request", data.user_id), ("team_id", DataLoginUtils.SyncTeamId)], reply =>
        {
            if (reply.IsSucessRequest()) ChatController.instance?.Remove(request);
            else TeamRequest.TellWhyNot(reply);
        });
    }
}
