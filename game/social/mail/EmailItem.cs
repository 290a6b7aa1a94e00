namespace Talmoria;

/// <summary>A mail in the list of the mailbox.</summary>
public sealed class EmailItem : Component
{
    public const string Path = "Prefabs/EmailItem";
    public const float Height = 108;

    private const float Width = 396;
    private const int DateLength = 10;
    private const float QuietAlpha = 0.7f;

    private EmailData emailData = null!;
    private MailManage mailbox = null!;
    private Label txtSender = null!;
    private Label txtMsg = null!;
    private Label txtTime = null!;
    private Image imgEmail = null!;
    private Image imgBG = null!;
    private GameObject objArrow = null!;

    public void Show(EmailData mail, MailManage list)
    {
        (emailData, mailbox) = (mail, list);
        var isSelected = list.Selected == mail.id;
        txtSender.Text = mail.Letter.Sender;
        txtMsg.Text = mail.title;
        txtTime.Text = mail.time_send[..Math.Min(DateLength, mail.time_send.Length)];
        imgEmail.PictureName = "feature/mail/" + (isSelected || mail.is_read != 0 ? "letter_open" : mail.IsHeart ? "letter_heart" : mail.gift.Length > 0 ? "letter_gift" : "letter_news");
        imgBG.PictureName = isSelected ? "ui/panel/row_own" : "ui/panel/row";
        objArrow.SetActive(isSelected);
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("EmailItem") { Size = new Vector2(Width, Height) };
        return root.Add<EmailItem>(item =>
        {
            item.imgBG = root.Fill("ui/panel/row", 0, 0, Width, Height);
            item.imgBG.MakeButton(() => item.mailbox.Select(item.emailData)).PressScale = 0.98f;
            var row = item.imgBG.GameObject;
            item.imgEmail = row.Icon("feature/mail/letter_gift", -148, 2, 76, 66);
            item.txtSender = row.Text("", 24, 28, 240, 28, 18, align: HorizontalAlign.Left);
            item.txtMsg = row.Text("", 24, -1, 240, 32, 22, align: HorizontalAlign.Left);
            item.txtTime = row.Text("", 24, -29, 240, 24, 16, align: HorizontalAlign.Left);
            item.txtSender.Alpha = item.txtTime.Alpha = QuietAlpha;
            item.objArrow = row.Picture("ui/button/arrow_right", 172, 0, 38).GameObject;
        }).GameObject;
    }
}
