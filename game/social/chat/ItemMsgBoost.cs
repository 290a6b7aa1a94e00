namespace Talmoria;

/// <summary>A request for a booster.</summary>
public sealed class ItemMsgBoost : ItemMsgRequest
{
    public const string Path = Folder + "msg_request_boost";

    protected override int Needed => 1;

    protected override void UpdateUi()
    {
        base.UpdateUi();
        Wanted.PictureName = RewardPictures.Of(data.object_type);
    }

    protected override void Accept() => GameSocketManager.Instance?.AcceptRequestBoost(data.request_id);

    [Template(Path)]
    private static GameObject Own() => Build(true);

    [Template(Path + OfOthers)]
    private static GameObject OfOther() => Build(false);

    private static GameObject Build(bool isOwn) => Create<ItemMsgBoost>(Path, (root, item) => item.Build(root, isOwn, "ItemMsgBoost/Text", "ui/boost/boost_1"));
}
