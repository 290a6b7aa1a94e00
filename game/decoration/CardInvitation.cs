using System.Globalization;

namespace Talmoria;

/// <summary>Reminds of cards that lie unused: some of them fly to the garden's button, and a bubble there says how many there are.</summary>
public static class CardInvitation
{
    private const int ManyCards = 12;
    private const int Flying = 3;
    private const float CardSize = 64;
    private const float FlightTime = 0.45f;
    private const float Stagger = 0.12f;
    private const float ReadTime = 2.4f;
    private const float Swell = 1.2f;
    private const float PopTime = 0.2f;
    private const float Width = 384;
    private const float Height = 66;
    private const string LastTime = "CardInvitation";

    private static int Cards => DataManager.GetInstance().m_DataCurrency.TotalCard;

    /// <summary>Whether there is a lot to build with, and nobody was told so today.</summary>
    public static bool IsDue =>
        Cards >= ManyCards && !Moments.IsToday(StoredSettings.GetText(LastTime)) && ButtonMap.Instance is { } buttons && buttons.Find("decoration") != null && buttons.HasCardsForMission();

    /// <summary>Shows it on the map; it takes no taps.</summary>
    public static IEnumerator<Wait> Show(GameObject parent)
    {
        if (ButtonMap.Instance?.Find("decoration") is not { } garden || TopBarMap.Instance?.imgCard.GameObject.Position is not { } start) yield break;
        StoredSettings.SetText(LastTime, Moments.Now);
        for (var i = 0; i < Flying; i++)
        {
            var card = parent.Picture("ui/reward/card", 0, 0, CardSize).GameObject;
            card.Position = start;
            card.TweenPosition(garden.Position, FlightTime).OnDone(() => Land(card, garden));
            yield return Wait.Seconds(Stagger);
        }
        yield return Wait.Seconds(FlightTime - Stagger);
        var bubble = parent.Fill("ui/bubble", 0, 0, Width, Height, 0.5f).GameObject;
        bubble.Position = garden.Position + new Vector2(0, garden.Size.Y / 2 + Height / 2);
        bubble.Text(string.Format(CultureInfo.InvariantCulture, Localization.Translate("GardenCards"), Cards), 0, 5, Width - 28, 44, 28);
        bubble.LocalScale = Vector2.Zero;
        bubble.TweenScale(1, PopTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(ReadTime);
        bubble.TweenScale(0, PopTime).OnDone(bubble.Destroy);
    }

    private static void Land(GameObject card, GameObject garden)
    {
        AudioManage.instance.PlayClickCoin();
        card.Destroy();
        garden.TweenSequence().Then(garden.TweenScale(Swell, Stagger / 2)).Then(garden.TweenScale(1, Stagger / 2));
    }
}
