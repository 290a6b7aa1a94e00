/*
 * Fills a HeartPage with the gifts in GameSetting.LstInfoSend; a row's button takes that one gift
 * and the large button takes as many as there is room for, both through Take.
 */
namespace Talmoria;

/// <summary>The hearts that friends have sent: each fills one that is missing, the others wait.</summary>
public static class AcceptHeartController
{
    public static void Open() => HeartPage.Open("AcceptHeart/Title", Tone.Blue, Create);

    internal static HeartPage Create(GameObject panel) => HeartPage.Create(panel, "AcceptHeart", "feature/popup/hearts", "ui/heart", Tone.Blue, static page =>
    {
        page.List = static () => GameSetting.LstInfoSend.Values.Select(static gift => new HeartEntry(gift.requetID, gift.id, gift.title, "F11"));
        page.Act = () => Take(page, GameSetting.LstInfoSend.Keys);
        page.Take = gift => Take(page, [gift]);
    });

    private static void Take(HeartPage page, IEnumerable<string> gifts)
    {
        if (!MailClaims.HasRoom)
        {
            TipText.Create(null, TipDirection.Up, "your_heart_is_full");
            page.RefreshData();
            return;
        }
        // With room for 2 and 5 gifts waiting, 2 are taken and 3 stay listed. The array settles
        // the choice first, because AppRequests.Take removes gifts from the dictionary whose keys
        // are being read here.
        foreach (var gift in gifts.Take(HeartRoom.Free).ToArray())
        {
            AppRequests.Take(gift, hasCome =>
            {
                if (hasCome) Celebrate();
                page.RefreshData();
            });
        }
    }

    private static void Celebrate()
    {
        AudioManage.instance.PlayRunGem();
        RewardFlight.RefreshCounters();
        EventDispatcher.Instance.Dispatch(EventName.PlusHeart, null);
    }
}
