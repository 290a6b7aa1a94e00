/*
 * Builds one ticket of a numbered row and restyles it as videos are watched. Create sets up the
 * parts that stay the same; UIReward has to follow, as it fits picture, size, colours and check
 * mark to the number of tickets taken, and it can be called again whenever that number changes.
 */
namespace Talmoria;

/// <summary>A ticket of the row: taken, the next one, or one to come. Every fifth one is special.</summary>
public sealed class ItemAds : Component
{
    private const int Special = 5;
    private const float Width = 178;
    private const float WidthOfNext = 206;

    private int ID;
    private Image ticket = null!;
    private Image imgLight = null!;
    private GameObject imgCheck = null!;
    private GameObject? imgProcess;
    private Label txtLevel = null!;
    private RewardCell reward = null!;

    /// <summary>Makes a ticket; all but the first one hang on the one before.</summary>
    public static ItemAds Create(GameObject parent, int id, (REWARD_TYPE Type, int Quantity) reward, float x)
    {
        var root = parent.Area($"Step {id}", x, 0, Width, 220);
        return root.Add<ItemAds>(item =>
        {
            item.ID = id;
            // Keeps the gold fill and not the bar around it, so UIReward hides the fill and leaves
            // an empty bar.
            if (id > 1) item.imgProcess = root.Fill("ui/panel/bar_s", -100, 76, 76, 26).GameObject.Fill("ui/panel/bar_s_fill_gold", 0, 0, 62, 12).GameObject;
            item.imgLight = root.Rays(0, 0, 300, 0.9f);
            item.ticket = root.Picture(PictureOf(id, id + 1), 0, 0, Width);
            var paper = item.ticket.GameObject;
            item.txtLevel = paper.Text($"{id}", 0, 82, 60, 36, 29);
            var icon = paper.Icon(RewardPictures.Of((int)reward.Type), 0, -14, 89, 89);
            var count = paper.Text(OfferKit.Count(reward.Type, reward.Quantity), 0, -70, 124, 37, 29, "Brown");
            item.reward = new RewardCell(paper, item.ticket, icon, count);
            item.imgCheck = paper.Picture("ui/boost/chosen", 0, -14, 74).GameObject;
        });
    }

    /// <summary>Shows the ticket as it is after so many videos.</summary>
    public void UIReward(int taken)
    {
        var (isTaken, isNext) = (ID <= taken, ID == taken + 1);
        ticket.PictureName = PictureOf(ID, taken);
        ticket.GameObject.LocalScale = new Vector2(isNext ? WidthOfNext / Width : 1);
        txtLevel.Style = isTaken ? "Plum" : isNext ? "Orange" : ID % Special == 0 ? "Purple" : "Blue";
        reward.Icon.Alpha = isTaken ? 0.45f : 1;
        imgLight.GameObject.SetActive(isNext);
        imgProcess?.SetActive(isTaken || isNext);
        // The mark pops on the ticket taken last, and only if it was hidden before. Create doesn't
        // switch it off, so a row first shown with 3 taken has its marks without a pop.
        if (isTaken && !imgCheck.ActiveSelf && ID == taken)
        {
            imgCheck.LocalScale = Vector2.Zero;
            imgCheck.TweenScale(1, 0.35f).Ease(Ease.OutBack);
        }
        imgCheck.SetActive(isTaken);
    }

    /// <summary>
    /// Taken goes before next, and next before special: with 4 taken, ticket 4 is "_done", 5 is
    /// "_now" and 10 is "_great".
    /// </summary>
    private static string PictureOf(int id, int taken) => "feature/ladder/ticket" + (id <= taken ? "_done" : id == taken + 1 ? "_now" : id % Special == 0 ? "_great" : "");
}
