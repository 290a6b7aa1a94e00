using System.Globalization;

namespace Talmoria;

/// <summary>A mail that is read, with the gift that it brings.</summary>
public sealed class EmailDetail : Component
{
    private const float CellSize = 100;
    private const float CellDistance = 116;
    private const float GiftWidth = 620;
    private const float TextWithGift = 116;
    private const float TextAlone = 330;
    private const float TextTop = 152;
    private const float SlideWay = 20;
    private const float SlideTime = 0.2f;
    private const float TakenAlpha = 0.45f;

    // What was claimed while the mailbox is open: the list still has it.
    private readonly HashSet<int> lstIDMailClaim = [];
    private readonly List<RewardCell> cells = [];
    private EmailData? mail;
    private List<GameRewardItem> _lstRewardItem = [];
    private GameObject letter = null!;
    private GameObject txtNoMail = null!;
    private GameObject objGroupgift = null!;
    private GameObject expiry = null!;
    private Label txtTitle = null!;
    private Label txtContent = null!;
    private Label txtNumber = null!;
    private Button btnClaim = null!;
    private bool isClaim;

    public static EmailDetail Create(GameObject parent, float x, float y)
    {
        var paper = parent.Fill("ui/panel/letter", x, y, 700, 470).GameObject;
        return paper.Add<EmailDetail>(detail => detail.Build(paper));
    }

    /// <summary>Tells how many mails there are while none is read.</summary>
    public void ShowNoMail(int numMail)
    {
        mail = null;
        letter.SetActive(false);
        txtNoMail.SetActive(true);
        txtNumber.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("you_have_mail"), numMail);
    }

    public void ShowMailDetail(EmailData read)
    {
        mail = read;
        _lstRewardItem = read.ParseRewards().FindAll(static gift => gift.quantity > 0);
        txtNoMail.SetActive(false);
        letter.SetActive(true);
        txtTitle.Text = read.title;
        txtContent.Text = read.Letter.Text;
        var height = _lstRewardItem.Count > 0 ? TextWithGift : TextAlone;
        txtContent.GameObject.Size = txtContent.GameObject.Size with { Y = height };
        txtContent.GameObject.AnchoredPosition = txtContent.GameObject.AnchoredPosition with { Y = TextTop - height / 2 };
        ShowGift();
        letter.Get<CanvasGroup>()!.Alpha = 0;
        letter.Get<CanvasGroup>()!.TweenAlpha(1, SlideTime);
        letter.AnchoredPosition = new Vector2(0, -SlideWay);
        letter.TweenAnchoredPosition(Vector2.Zero, SlideTime);
    }

    /// <summary>Takes the gift: it is given as soon as the server agrees, then it flies to where it belongs.</summary>
    public void ClaimGift()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isClaim || mail is not { } claimed) return;
        if (!UIController.RequireInternet()) return;
        if (claimed.IsHeart && !MailClaims.HasRoom) TipText.Create(null, TipDirection.Up, "your_heart_is_full");
        else if (IsExpired(claimed)) TipText.Create(null, TipDirection.Up, "expire_claim_mail");
        else
        {
            isClaim = true;
            MailClaims.Claim(claimed.id, _lstRewardItem, given =>
            {
                if (given != null) lstIDMailClaim.Add(claimed.id);
                if (!Alive(this)) return;
                isClaim = false;
                if (mail != claimed) return;
                if (given == null) TipText.CreateSocialError(null, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");
                else Fly();
                ShowClaimable();
            });
        }
    }

    private static bool IsExpired(EmailData read) => read.TryParseExpireTime() <= TimeUtils.StableServerTime;

    private void Fly()
    {
        var layer = GameObject.GetInParents<MailManage>()!.GameObject;
        foreach (var (cell, gift) in cells.Zip(_lstRewardItem)) RewardFlight.FlyFrom(cell.Icon, (REWARD_TYPE)gift.type, layer);
    }

    private void ShowGift()
    {
        foreach (var cell in cells) cell.Root.Destroy();
        cells.Clear();
        objGroupgift.SetActive(_lstRewardItem.Count > 0);
        var distance = Math.Min(CellDistance, (GiftWidth - CellDistance) / Math.Max(1, _lstRewardItem.Count - 1));
        for (var i = 0; i < _lstRewardItem.Count; i++)
        {
            var gift = _lstRewardItem[i];
            var count = OfferKit.Count((REWARD_TYPE)gift.type, gift.quantity);
            var isTime = gift.type == (int)REWARD_TYPE.HeartIntiny;
            var cell = objGroupgift.Reward(gift.type, isTime ? "x1" : count, (i - (_lstRewardItem.Count - 1) / 2f) * distance, 6, CellSize);
            if (gift.type == (int)REWARD_TYPE.Coins && gift.map_id > 0) cell.Icon.PictureName = RewardPictures.CoinOf(gift.map_id);
            if (isTime) cell.Icon.GameObject.Text(count, 0, 4, CellSize * 0.6f, 26, 20, "Pink");
            cells.Add(cell);
        }
        ShowClaimable();
    }

    private void ShowClaimable()
    {
        var isTaken = mail is { } read && lstIDMailClaim.Contains(read.id);
        objGroupgift.Get<CanvasGroup>()!.Alpha = isTaken ? TakenAlpha : 1;
        btnClaim.GameObject.SetActive(_lstRewardItem.Count > 0 && !isTaken);
        expiry.SetActive(btnClaim.GameObject.ActiveSelf && mail?.TryParseExpireTime() != null);
    }

    private void Build(GameObject paper)
    {
        txtNoMail = paper.Area("NoMail", 0, 0, 1, 1);
        txtNoMail.Picture("feature/mail/mailbox_full", 0, 40, 230);
        txtNumber = txtNoMail.Text("", 0, -124, 560, 50, 32);
        letter = paper.Area("Letter", 0, 0, 1, 1);
        letter.Add<CanvasGroup>();
        letter.Picture("feature/mail/stamp", 288, 166, 92);
        txtTitle = letter.Text("", -46, 184, 540, 44, 32, align: HorizontalAlign.Left);
        txtContent = letter.Text("", -44, 94, 544, TextWithGift, 22, align: HorizontalAlign.Left);
        txtContent.VerticalAlign = VerticalAlign.Top;
        objGroupgift = letter.Fill("ui/panel/inner", 0, -62, GiftWidth, 134).GameObject;
        objGroupgift.Add<CanvasGroup>();
        expiry = letter.Area("Expiry", -208, -184, 1, 1);
        expiry.Term("email_expire_after", 0, 32, 240, 26, 18);
        var left = expiry.Counter("ui/clock", 0, -6, 190, "", height: 42).Text;
        left.GameObject.Add<Countdown>(time => (time.Text, time.Left) = (left, () => (mail?.TryParseExpireTime() ?? TimeUtils.StableServerTime) - TimeUtils.StableServerTime));
        btnClaim = letter.WideButton("Clam", 40, -184, 260, click: ClaimGift);
    }
}
