namespace Talmoria;

/// <summary>Sends hearts to friends who have asked for some.</summary>
public static class SendHeartController
{
    public static void Open() => HeartPage.Open("SendHeart/Title", Tone.Green, Create);

    internal static HeartPage Create(GameObject panel) => HeartPage.Create(panel, "SendHeart", "feature/title/friends", "ui/heart", Tone.Green, static page =>
    {
        page.List = static () => GameSetting.LstInfoAsk.Values.Select(static ask => new HeartEntry(ask.requetID, ask.id, ask.title, "F28"));
        page.Chosen = GameSetting.LstIDRequestSendHeart;
        page.Act = () => AppRequests.Answer([.. GameSetting.LstInfoAsk.Values.Where(static ask => GameSetting.LstIDRequestSendHeart.Contains(ask.requetID))], page.TellSent);
    });
}
