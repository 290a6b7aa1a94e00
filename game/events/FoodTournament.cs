/*
 * Shows the podium, the time left and five prizes, and leads on to play. The play button, the
 * close button and Hide meet in Leave, which closes the popup and calls Tournament.PlayOn. Build
 * hands the handlers to the buttons and the countdown, and they read the popup's fields when they
 * run.
 */
namespace Talmoria;

/// <summary>Invites to the tournament. Whoever has seen it takes part: both ways out lead to the next level.</summary>
public sealed class FoodTournament : PopupOnMap
{
    /// <summary>
    /// First is the place whose prize a tap shows, and it stands for its whole range: 4 for places
    /// 4 to 7, and 8 for places 8 to 20.
    /// </summary>
    private static readonly (int First, string Places, string Medal, string Gift)[] Prizes =
        [(1, "1", "1", "gold_closed"), (2, "2", "2", "silver_closed"), (3, "3", "3", "wood_closed"), (4, "4–7", "4", "gift_purple_closed"), (8, "8–20", "4", "gift_blue_closed")];

    private GameObject podium = null!;
    private Button btnPlay = null!;
    private bool isLeaving;

    /// <summary>Goes on to the next level.</summary>
    public void ShowLevelPlay()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Leave();
    }

    public void ClosePopup() => Hide();

    public void ShowTut()
    {
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupTutEvent();
    }

    public override void Hide() => Leave();

    protected override void OnEnable()
    {
        base.OnEnable();
        DataManager.GetInstance().m_DataCurrency.OpenPopupEvent = GameSetting.EventInfo.id;
        podium.AnchoredPosition = new Vector2(0, 100);
        podium.TweenAnchoredY(312, 0.4f).Delay(0.35f).RealTime().Ease(Ease.OutBack);
    }

    [Template("Prefab/FoodTournament")]
    private static GameObject Build() => Popup.Window<FoodTournament>("FoodTournament", 800, 384, (window, popup) =>
    {
        Pictures.Load("feature");
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -112);
        popup.podium = panel.Picture("feature/title/tournament", 0, 312, 430).GameObject;
        popup.podium.Index = 0;
        var rays = panel.Picture("ui/panel/light_burst", 0, 230, 900);
        rays.Alpha = 0.6f;
        rays.GameObject.Add<Turning>();
        rays.GameObject.Index = 0;
        panel.Fill("ui/panel/ribbon_red", 0, 176, 700, 104, 1.25f).GameObject.Term("FoodTournament/Title", 0, 9, 480, 60, 44, "Red");
        var time = panel.Counter("ui/clock", 0, 104, 190, "", height: 46);
        popup.btnPlay = panel.WideButton("Play", 0, -188, 290, height: 90, click: popup.ShowLevelPlay);
        // At the end the play button goes, and WriteTime puts the text for the results where the
        // time was.
        time.Root.Add<Countdown>(left => (left.Text, left.Left, left.Format, left.Ended) = (time.Text, static () => Tournament.Left, WriteTime, () => popup.btnPlay.GameObject.SetActive(false)));
        panel.Term("FoodTournament/Info", 0, 42, 680, 66, 25);
        for (var i = 0; i < Prizes.Length; i++)
        {
            var (first, places, medal, gift) = Prizes[i];
            // Centres the row for whatever number of prizes: with five, the places run from (0 -
            // 2) * 146 = -292 to 292. The 2f keeps the half that an even number needs.
            var prize = panel.Fill("ui/panel/inner", (i - (Prizes.Length - 1) / 2f) * 146, -60, 134, 118).GameObject;
            var chest = prize.Icon("ui/chest/" + gift, 16, 0, 82, 80);
            // Both first and chest are declared inside the loop, so each handler keeps those of
            // its own prize.
            chest.MakeButton(() =>
            {
                AudioManage.instance.PlayButtonNormalClick();
                Tournament.ShowPrize(first, chest.GameObject);
            });
            prize.Picture("feature/tournament/rank_" + medal, -48, 34, 58).GameObject.Text(places, 0, 5, 44, 30, places.Length > 1 ? 16 : 24, "Brown");
        }
        panel.RoundButton("ui/button/help", -352, 118, 58, popup.ShowTut);
        window.Close(popup.Hide);
    });

    private static string WriteTime(TimeSpan left) => left > TimeSpan.Zero ? TimeLeft.InDays(left) : Localization.Translate("FoodTournament/Results");

    private void Leave()
    {
        // A second tap on the way out would otherwise call PlayOn again.
        if (isLeaving) return;
        isLeaving = true;
        // The Hide of this class would lead back here, where isLeaving would stop it before
        // anything had closed.
        base.Hide();
        Tournament.PlayOn();
    }
}
