namespace Talmoria;

/// <summary>A request that teammates can help with, as long as it isn't complete or over.</summary>
public abstract class ItemMsgRequest : MessageItemBase
{
    private static readonly Vector2 Room = new(404, 66);

    private ChatBubble bubble = null!;
    private ProgressView helpProgress = null!;
    private Button? btnHelp;

    /// <summary>What is asked for.</summary>
    protected Image Wanted { get; private set; } = null!;

    /// <summary>How many helpers complete it.</summary>
    protected abstract int Needed { get; }

    // Everybody helps once, and nobody oneself.
    private bool CanHelp =>
        data.accepted_number < Needed && !data.IsOwn && data.timeExpired > TimeUtils.StableServerTime && !data.ParseAcceptedUsers().Contains($"{DataLoginUtils.SyncUserId}");

    protected override void UpdateUi()
    {
        helpProgress.Text.Text = $"{data.accepted_number}/{Needed}";
        helpProgress.Bar.Value = (float)data.accepted_number / Needed;
        btnHelp?.GameObject.SetActive(CanHelp);
        bubble.Show(data, Room);
    }

    /// <summary>Offers the player's help to the server.</summary>
    protected abstract void Accept();

    protected void Build(GameObject root, bool isOwn, string term, string wanted)
    {
        bubble = new ChatBubble(root, isOwn, true);
        var content = bubble.Content;
        Wanted = content.Icon(wanted, -Room.X / 2 + 30, 0, 58, 58);
        content.Term(term, -28, 17, 212, 30, 21, align: HorizontalAlign.Left);
        helpProgress = content.Progress(-46, -16, 176, Tone.Pink);
        if (!isOwn) btnHelp = content.WideButton("ItemMsgHeart/Help", 146, 0, 112, height: 54, click: Help);
    }

    private void Help()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (ChatController.CanTellTeam()) Accept();
    }
}
