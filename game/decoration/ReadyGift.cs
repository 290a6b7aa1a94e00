/*
 * Keeps a gift inside an outer place and compares it each frame with the state of
 * MissionController, so it comes and goes without being told. A tap passes the claim on to
 * MissionController.
 */
namespace Talmoria;

/// <summary>The gift that the player's builds have earned: it waits in the garden, and one tap opens it.</summary>
public sealed class ReadyGift : Component
{
    private const float Size = 118;
    private const float PopTime = 0.35f;

    private GameObject gift = null!;

    public static GameObject Create(GameObject parent)
    {
        var place = parent.Area("ReadyGift", 0, 0, Size, Size);
        place.Add<ReadyGift>(ready =>
        {
            ready.gift = place.Area("Gift", 0, 0, Size, Size);
            ready.gift.Picture("ui/panel/light_burst", 0, 0, 2 * Size).GameObject.Add<Turning>();
            ready.gift.Icon("ui/reward/gift", 0, 0, Size, Size).MakeButton(Take).GameObject.Add<EffectGift>();
            ready.gift.PointingHand(new Vector2(34, -36));
            ready.gift.SetActive(false);
        });
        return place;
    }

    protected override void OnFrame()
    {
        // The list of missions shows the same gift.
        if (gift.ActiveSelf == (MissionController.HasGift && MissionController.Instance == null)) return;
        // The two states differ here, so flipping gives the wanted one.
        gift.SetActive(!gift.ActiveSelf);
        gift.LocalScale = Vector2.Zero;
        gift.TweenScale(1, PopTime).Ease(Ease.OutBack);
    }

    private static void Take()
    {
        // Asked again at the tap, since the gift is hidden only by the next OnFrame and a second
        // tap could come before it.
        if (BoxReward2020.Instance is { HoldsUp: true } || !MissionController.HasGift) return;
        AudioManage.instance.PlayButtonNormalClick();
        MissionController.TakeGift();
    }
}
