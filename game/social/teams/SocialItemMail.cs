namespace Talmoria;

/// <summary>A heart from a teammate.</summary>
public sealed class SocialItemMail : Component
{
    public const string Path = "Prefabs/Social/SocialItemMail";
    public const float Height = 88;

    private const int MessageLength = 26;

    private int idMail;
    private Image IconMail = null!;
    private Label txtName = null!;
    private Label txtContent = null!;
    private Button btnClaim = null!;

    public void Show(EmailData mail)
    {
        idMail = mail.id;
        btnClaim.Interactable = true;
        var (text, sender) = mail.Letter;
        txtName.Text = sender;
        txtContent.Text = text[..Math.Min(MessageLength, text.Length)].Trim();
    }

    /// <summary>Takes the heart, if there is room for it.</summary>
    public void ClaimMail()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!MailClaims.HasRoom)
        {
            TipText.Create(null, TipDirection.Up, "your_heart_is_full");
            return;
        }
        btnClaim.Interactable = false;
        var claimed = idMail;
        // A teammate gives one heart, whatever the mail says.
        MailClaims.Claim(claimed, [new GameRewardItem { type = (int)REWARD_TYPE.Heart, quantity = 1 }], given =>
        {
            if (given != null) GameSetting.datas.RemoveAll(mail => mail.id == claimed);
            if (!Alive(this)) return;
            if (given != null && UISocialHandle.instance is { } hub) RewardFlight.FlyFrom(IconMail, REWARD_TYPE.Heart, hub.GameObject, RewardPictures.Of((int)REWARD_TYPE.Heart));
            btnClaim.Interactable = true;
            SocialMail.Instance?.RefreshData();
        });
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("SocialItemMail") { Size = new Vector2(ChatBubble.Width, Height) };
        return root.Add<SocialItemMail>(item =>
        {
            root.Fill("ui/panel/note", 0, 0, 600, Height);
            item.IconMail = root.Icon("feature/mail/letter_heart", -246, 0, 66, 66);
            item.txtName = root.Said("", -30, 17, 330, 36, 25, align: HorizontalAlign.Left);
            item.txtContent = root.Text("", -30, -17, 330, 30, 18, align: HorizontalAlign.Left);
            item.btnClaim = root.WideButton("Clam", 214, 0, 136, height: 58, click: item.ClaimMail);
        }).GameObject;
    }
}
