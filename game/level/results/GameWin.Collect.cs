/*
 * Ends the win screen and readies it for another win. HideGamewin starts FlyCoinGem, which sets
 * the counters to the amounts before the win, sends the icons off through Fly and FlyClones, waits
 * until the counting is over, and then drops the results and disables the object. Gems take part
 * only when isShowGem is set. The flight leaves icons, trails and flags changed, and SEtBackDefaul
 * restores them.
 */
namespace Talmoria;

// The way out: the coins and gems, which were paid long ago, fly to their counters and then the board leaves.
public sealed partial class GameWin
{
    private const int Copies = 3;
    private const float ArcRadius = -3;
    private const float FlightTime = 0.25f;
    private const float CopyDelay = 0.1f;
    private const float TimeToRead = 0.1f;
    private const float ResultsFall = 1100;

    /// <summary>
    /// One colour for each trail, matched by index in SetColorParLine; more trails than colours
    /// would throw.
    /// </summary>
    private static readonly Color[] CoinLines = [new(1, 0.927f, 0.1179f, 0.4705f), new(1, 0.9728f, 0)];
    private static readonly Color[] GemLines = [new(1, 0.1176f, 0.8815f, 0.4705f), new(1, 0, 0.8548f)];

    /// <summary>What flies, each with its two trails first.</summary>
    public Image imgCoinfly = null!;

    public Image imgGemfly = null!;
    public List<Effect> lstLinecoinFly = [];
    public List<Effect> lstLineGemfly = [];

    /// <summary>Begins the flight without waiting for the player.</summary>
    public void HideGamewin()
    {
        StartRoutine(FlyCoinGem());
        Hurry.While(this);
    }

    private IEnumerator<Wait> FlyCoinGem()
    {
        ShowFinalNumbers();
        UIController.Instance?.ShowStrip(true, isShowGem, false);
        var strip = MiniTopbar.Instance;
        // The stock includes the winnings already, so they are taken off for the start: with 1200
        // owned and 200 won the counter begins at 1000.
        strip?.SetCurrentCoinGemBoost(GameConstan.GetCoin() - GameSetting.Current_Coins, isShowGem ? GameConstan.GetGem() - Gems : 0, 0, 0);
        // The counters need a moment to be in their places.
        yield return Wait.Seconds(0.17f);
        AudioManage.instance.PlayClickCoin();
        Fly(imgCoinfly, Coins, lstLinecoinFly, CoinLines, strip?.imgCoin, EventName.AnimCoinTopbar, AudioManage.instance.PlayRunCoin);
        if (isShowGem)
        {
            AudioManage.instance.PlayClickGem();
            Fly(imgGemfly, GemsCell, lstLineGemfly, GemLines, strip?.imgGem, EventName.AnimGemTopbar, AudioManage.instance.PlayRunGem);
        }
        // Three copies at 0.1 apart and a flight of 0.25 make 0.55 seconds, when the last copy
        // lands.
        yield return Wait.Seconds(Copies * CopyDelay + FlightTime);
        // Without a strip the pattern holds at once, so the routine doesn't hang here.
        yield return Wait.Until(() => strip is not { IsCounting: true });
        yield return Wait.Seconds(TimeToRead);
        Delay(() => strip?.onHide(), 0.2f);
        LeaveStage();
        checkShowPopUp();
        // The results need 0.35 seconds to fall, so the object is disabled only after they are
        // gone.
        Delay(WaitSefltDestroy, 0.5f);
    }

    private void WaitSefltDestroy() => GameObject.SetActive(false);

    // It falls while the way to the next scene already covers it; the cook and her guests cheer on until then.
    private void LeaveStage()
    {
        foreach (var effect in EffectStar.Concat(EffectItems)) effect.GameObject.SetActive(false);
        results.TweenLocalY(-ResultsFall, 0.35f).Ease(Ease.InBack);
    }

    // The icon flies first; its copies follow one after the other.
    private void Fly(Image icon, int cell, List<Effect> lines, Color[] colors, Image? target, EventName arrival, Action sound)
    {
        // Without a counter to fly to nothing is shown, and the routine just runs through its
        // waits.
        if (target == null) return;
        var place = icon.GameObject.Parent!;
        // The parent is moved onto the icon in the results first; the start read below depends on
        // that.
        place.Position = Items[cell].GameObject.Find("Icon")!.Position;
        place.SetActive(true);
        var (start, end) = (icon.GameObject.Position, target.GameObject.Position);
        // The copies are made before the trails are switched on and before the icon leaves, so
        // they wait at the starting point.
        var copies = Enumerable.Range(0, Copies).Select(_ => icon.GameObject.Clone(icon.GameObject.Parent)).ToArray();
        SetColorParLine(lines, colors);
        EffectController.Instance.MoveFood(icon.GameObject, start, end, ArcRadius, FlightTime, () =>
        {
            // Shrinking hides the icon on arrival while it stays active; SEtBackDefaul gives it
            // its size back.
            icon.GameObject.LocalScale = Vector2.Zero;
            EventDispatcher.Instance.Dispatch(arrival, null);
            sound();
            MiniTopbar.Instance?.UpdateTopbar(true, true, true, true);
        }, false);
        StartRoutine(FlyClones(copies, end, arrival));
    }

    private static IEnumerator<Wait> FlyClones(GameObject[] lstClone, Vector2 posEnd, EventName arrival)
    {
        foreach (var copy in lstClone)
        {
            // The wait comes before each copy, so they leave at 0.1, 0.2 and 0.3 seconds, behind
            // the icon. Each landing sends the arrival event again, four in all with the icon's
            // own; the sound belongs to the icon alone.
            yield return Wait.Seconds(CopyDelay);
            EffectController.Instance.MoveFood(copy, copy.Position, posEnd, ArcRadius, FlightTime, () => EventDispatcher.Instance.Dispatch(arrival, null), true);
        }
    }

    private static void SetColorParLine(List<Effect> lstLine, Color[] colors)
    {
        for (var i = 0; i < lstLine.Count; i++)
        {
            lstLine[i].Color = colors[i];
            lstLine[i].GameObject.SetActive(true);
        }
    }

    /// <summary>Puts everything back for the next win in this scene.</summary>
    private void SEtBackDefaul()
    {
        results.LocalPosition = Vector2.Zero;
        props.DestroyChildren();
        // Emptying props doesn't reach the crown, which hangs under AnimMC, so it is destroyed by
        // itself.
        crown?.Destroy();
        crown = null;
        banner.Get<EffectGameWin>()?.Destroy();
        banner.LocalPosition = new Vector2(BoardX, BannerY + BannerFall);
        foreach (var icon in new[] { imgCoinfly.GameObject, imgGemfly.GameObject })
        {
            // The parent is hidden and the icon within it made ready, so Fly only has to place and
            // show the parent.
            icon.Parent!.SetActive(false);
            icon.SetActive(true);
            icon.LocalPosition = Vector2.Zero;
            icon.LocalScale = Vector2.One;
        }
        foreach (var line in lstLinecoinFly.Concat(lstLineGemfly)) line.GameObject.SetActive(false);
        foreach (var group in txtCombo_Tips.Concat(Items)) group.Alpha = 1;
        foreach (var text in txtCountItemTMP.Concat(txtCombo_tipTMP)) text.Text = "0";
        foreach (var effect in EffectItems) effect.GameObject.SetActive(true);
        // What a win reveals step by step has to start hidden, or it would be seen at once the
        // next time.
        foreach (var later in GroupAnimActive.Concat([animStarCongratulation.GameObject, title, effectParent, effectPhaoHoa, canon, AnimMC.GameObject, btnTaptpContinue.GameObject, btnAdsX2Coin.GameObject, txtLevel.GameObject.Parent!, boostx2])) later.SetActive(false);
        foreach (var child in boostx2.Children) child.Get<CanvasGroup>()!.Alpha = 0;
        Cancel(Firework);
        LetWatch(false);
        isclick = CompleteCountPriceFood = isShowingCombo_Tips = false;
        CurrentCountCoin = 0;
    }
}
