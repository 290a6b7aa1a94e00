namespace Talmoria;

/// <summary>A request for hearts. The player's own one leads to those that have come.</summary>
public sealed class ItemMsgHeart : ItemMsgRequest
{
    public const string Path = Folder + "msg_request_live";

    private GameObject? btnGo;

    protected override int Needed => 3;

    protected override void UpdateUi()
    {
        base.UpdateUi();
        btnGo?.SetActive(data.accepted_number > 0);
    }

    protected override void Accept() => GameSocketManager.Instance?.AcceptRequestHeart(data.request_id);

    [Template(Path)]
    private static GameObject Own() => Create<ItemMsgHeart>(Path, static (root, item) =>
    {
        item.Build(root, true, "ItemMsgHeart/Text", "ui/heart");
        item.btnGo = root.Find("Content")!.WideButton("Goto", 146, 0, 112, height: 54, click: static () => ChatController.instance?.ChangeTabMail()).GameObject;
    });

    [Template(Path + OfOthers)]
    private static GameObject OfOther() => Create<ItemMsgHeart>(Path, static (root, item) => item.Build(root, false, "ItemMsgHeart/Text", "ui/heart"));
}
