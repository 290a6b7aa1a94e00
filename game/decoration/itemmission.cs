using System.Globalization;

namespace Talmoria;

/// <summary>A mission in the list, with its price in cards and the button that begins it.</summary>
#pragma warning disable CS8981 // The list of missions knows it by this name.
public sealed class itemmission : Component
#pragma warning restore CS8981
{
    public const float Height = 100;
    public const float Step = 108;

    public const float Width = 800;
    private const float FlyTime = 0.7f;
    private const float FlyHeight = 180;
    private const float SlideTime = 0.35f;
    private const float SlideWay = 1000;

    private int ID;
    private Image imgCard = null!;

    public Button btnDoit { get; private set; } = null!;

    /// <summary>Sends a card to the mission; then the player chooses a look. The cards are taken when it is built.</summary>
    public void ClickDoit()
    {
        if (MissionController.Instance is not { FlyingCard: false } missions) return;
        AudioManage.instance.PlayButtonNormalClick();
        var left = DataManager.GetInstance().m_DataCurrency.TotalCard - GameSetting._MissionDecorateData[ID].Card;
        if (left < 0)
        {
            missions.Hide();
            UIController.Instance?.InitMoreTicket();
            return;
        }
        missions.FlyingCard = true;
        TopBarMap.Instance?.SetCurrentCoinGemBoost(GameConstan.GetCoin(), GameConstan.GetGem(), GameConstan.GetHeart(), left);
        var card = missions.GameObject.Picture("ui/reward/card", 0, 0).GameObject;
        card.Position = TopBarMap.Instance?.imgCard.GameObject.Position ?? Vector2.Zero;
        card.TweenScale(0.5f, FlyTime);
        card.TweenRounds(-360, FlyTime);
        card.TweenJump(imgCard.GameObject.Position, FlyHeight, FlyTime).OnDone(() =>
        {
            AudioManage.instance.PlayCollectKey();
            card.Destroy();
            GameObject.TweenLocalX(GameObject.LocalPosition.X + SlideWay, SlideTime).OnDone(() => SelectOptionController.Open(ID));
        });
    }

    /// <summary>A row of the list; its object shows its plan in the area.</summary>
    public static itemmission Create(GameObject list, int mission, int row)
    {
        var area = DecorateController.Instance?.IDDecorate ?? 1;
        DecorateController.Instance?.ObjectOf(mission).GameObject.SetActive(true);
        var back = list.Fill("ui/panel/row", 0, -row * Step, Width, Height).GameObject;
        return back.Add<itemmission>(item =>
        {
            item.ID = mission;
            back.Icon(DecorateLand.ChoiceOf(area, mission, 2), -330, 0, 110, 92);
            back.Term(area == 2 ? $"Decorate2/{mission}" : $"Decorate/MissionContent{mission}", -75, 2, 370, 76, 28, align: HorizontalAlign.Left);
            item.imgCard = back.Icon("ui/reward/card", 148, 2, 54, 54);
            back.Text(GameSetting._MissionDecorateData[mission].Card.ToString(CultureInfo.InvariantCulture), 196, 3, 50, 44, 32);
            item.btnDoit = back.WideButton("MissionNew/DoIt", 306, 0, 156, height: 66, click: item.ClickDoit);
        });
    }
}
