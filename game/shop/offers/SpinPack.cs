namespace Talmoria;

/// <summary>A page of the spin packs: gems, and the wheels that decide what comes with them.</summary>
public sealed class SpinPack : Component
{
    private const int Looks = 3;
    private const float FirstWheel = -36;
    private const float WheelDistance = 368;

    private readonly List<SpinBoost> LstItems = [];
    private ItemSpinPack itemSpinPack = null!;
    private Button btnBuy = null!;

    private string PackName => $"LUCKY_WHEEL_PACK_0{itemSpinPack.ID}";

    private string Mark => MarkOf(itemSpinPack.ID);

    public static SpinPack Create(GameObject parent, float x, ItemSpinPack pack, Action explain)
    {
        var (root, look) = (parent.Area("Pack", x, 0, 1, 1), Math.Clamp(pack.ID, 1, Looks));
        return root.Add<SpinPack>(page =>
        {
            page.itemSpinPack = pack;
            root.Rays(-380, 40, 400);
            root.Breathing($"feature/offer/spin_pack_{look}", -380, 46, 330);
            var full = root.Area("Full", 0, 0, 1, 1);
            full.Picture("ui/reward/gem", -420, -92, 66);
            full.Text($"+{pack.GemReward}", -340, -91, 90, 60, 42, "Purple", HorizontalAlign.Left);
            full.Picture("ui/reward/no_ads", -264, -92, 60).GameObject.Add<DisableNoAdsIcon>();
            page.btnBuy = root.TakeButton(-380, -172, 260, 84, click: page.BuyIAP);
            for (var i = 0; i < pack.Spin.Count; i++) page.LstItems.Add(SpinBoost.Create(full, FirstWheel + i * WheelDistance, look, pack.Spin[i]));
            foreach (var wheel in page.LstItems) wheel.Changed = page.WaitForWheels;
            full.RoundButton("ui/button/info", 400, 186, 46, explain);
            HelpingView.Add(root, page.PackName, full, root.FurtherHelping(148, 24, 150, 600, 34, style: "Purple"), page.btnBuy);
        });
    }

    /// <summary>The note that a pack was taken this week.</summary>
    public static string MarkOf(int pack) => $"Buy_SpinPack{pack}";

    /// <summary>Gives the gems and what the wheels show now.</summary>
    public void BuyIAP()
    {
        OfferKit.Take(new Offer(StoredSettings.Has(Mark) ? itemSpinPack.keyIAP : itemSpinPack.keySale, PackName, $"IAPSpinPack{itemSpinPack.ID}",
            [(REWARD_TYPE.NoAds, NoAdsController.IsWanted ? 1 : 0), (REWARD_TYPE.Gems, itemSpinPack.GemReward), .. LstItems.Select(static wheel => wheel.Reward)])
        {
            Source = $"BUY_{PackName}",
        }, () => StoredSettings.SetText(Mark, "Ok"));
    }

    // What a turning wheel will show isn't the player's yet. The music waits for the wheels of all pages.
    private void WaitForWheels()
    {
        btnBuy.Interactable = !LstItems.Exists(static wheel => wheel.IsSpinning);
        if (GameObject.Parent!.GetAll<SpinBoost>().Any(static wheel => wheel.IsSpinning)) AudioManage.instance.HoldMusic();
        else AudioManage.instance.GoOnWithMusic();
    }
}
