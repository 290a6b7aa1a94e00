namespace Talmoria.Gallery;

/// <summary>The small animations side by side, each on a thing that it suits.</summary>
internal static class EffectSamples
{
    private const int Columns = 8;

    [Template("Effects/Small animations")]
    private static GameObject Small()
    {
        var page = new GameObject("Samples");
        page.Add<Blocker>();
        page.Add<NarrowFit>(static fit => fit.Width = Screen.NormalWidth);
        page.Stretch();
        var samples = new (string Name, string Picture, Action<GameObject> Prepare)[]
        {
            ("gift", "ui/chest/gift_pink_closed", static thing => thing.Add<EffectGift>()),
            ("clock", "ui/level/limit_time", static thing => thing.Add<EffectClock>()),
            ("breathing", "ui/button/info", static thing => thing.Add<UIEffectButton>()),
            ("wobble", "ui/button/shop", static thing => thing.Add<AnimationButtonScale>().RunLater()),
            ("zoom", "ui/button/video", static thing => thing.Add<ZoomBtn>()),
            ("booster", "ui/boost/boost_5", static thing => thing.Add<AnimBoostGP>()),
            ("dot", "ui/button/notice", static thing => thing.Add<PlayPoin>(dot => dot.timeDie = 0.4f)),
            ("squash", "food/donut_choco", static thing => Again(thing.Add<UIEffectItem>(), static item => item.PlayEffect())),
            ("plate", "dish/donuts", static thing => thing.Add<CheckAnim>()),
            ("bar in", "ui/pill", static thing => thing.Add<AnimFoodBarWait>()),
            ("bar out", "ui/pill", static thing => thing.Add<AnimFoodBarWait1>()),
            ("tick", "ui/check", static thing =>
            {
                (thing.Get<Image>()!.Fill, thing.Get<Image>()!.FillOrigin) = (FillKind.Radial, FillOrigin.Top);
                thing.Add<CircleEffect>();
            }),
            ("press", "ui/button/round_gold", static thing => thing.Add<UIButtonClickHandle>()),
            ("click", "ui/button/round_grey", static thing => thing.Add<UIClickHandle>()),
            ("hold", "ui/button/round_green", static thing => thing.Add<UIButtonHandle>()),
            ("bubble", "ui/bubble", static thing => thing.Add<UIBubbleHandle>()),
            ("drift", "ui/boost/boost_4", static thing => thing.Add<AnimFly>(static drift => drift.timeFly = 3).SetPosRanDom()),
            ("panel", "ui/panel", static thing => Again(thing.Add<ClosePopup>(), static panel => panel.GameObject.SetActive(true))),
            ("state", "ui/bubble", static thing => thing.Add<StatePopupAnimation>()),
            ("word", "ui/panel/tooltip", static thing => thing.Add<ComingSoonLanguage>()),
            ("fading", "ui/bubble", static thing => thing.Add<UIBubbleAnimation>()),
            ("gone", "ui/level/like_lost", static thing => thing.Add<SelfDestroy>(static gone => gone.time = 2)),
            ("notice", "ui/button/mail", static thing => Again(thing.Add<PlaySmoke>(), static mail => GameController.Instance?.AnimNotice(mail.GameObject))),
        };
        GameController.Ensure();
        for (var i = 0; i < samples.Length; i++)
        {
            var (name, picture, prepare) = samples[i];
            var cell = page.Area(name, (i % Columns - 3.5f) * 155, 220 - i / Columns * 190, 145, 170);
            cell.Fill("ui/panel/row", 0, 0, 145, 170);
            cell.Text(name, 0, -68, 135, 30, 20);
            var thing = cell.Icon(picture, 0, 10, 80, 80);
            thing.TakesTaps = true;
            prepare(thing.GameObject);
        }
        return page;
    }

    [Template("Effects/Waiting")]
    private static GameObject Waiting()
    {
        var page = new GameObject("Waiting");
        page.Stretch();
        var bar = page.Progress(0, -200, 500);
        var waiting = page.Add<LoadingAnimation>(waiting =>
        {
            waiting.item = [.. Enumerable.Range(0, 5).Select(i => page.Picture("food/donut_choco", (i - 2) * 130, 60, 110).GameObject)];
            waiting.disk = page.Picture("dish/donuts", 0, -80, 260).GameObject;
            (waiting.slider, waiting.sliderText) = (bar.Fill.GameObject, bar.Text.GameObject);
        });
        waiting.Delay(waiting.beginAnimLoading, 0);
        return page;
    }

    [Template("Effects/Fliers")]
    private static GameObject Fliers()
    {
        var page = new GameObject("Fliers");
        page.Stretch();
        Again(page.Add<PlaySmoke>(), static _ =>
        {
            var effects = EffectController.Instance;
            effects.MoveEffectDuration(EffectName.CoinFly, new(-500, -250), new(-250, 250), 0, 0.6f, static () => { }, true, false, false);
            effects.MoveEffectDuration(EffectName.GemFly, new(-300, -250), new(-50, 250), 0, 0.6f, static () => { }, false, true, false);
            effects.MoveEffectDuration(EffectName.intHeartFly, new(-100, -250), new(150, 250), 0, 0.6f, static () => { }, false, false, true);
            effects.MoveObjectALamDepZai(EffectName.CoinFly, new(100, -250), new(500, 200), 500, 100, static () => { }, true, 3);
            effects.MoveEffectDotween(EffectName.EffectLineKeyCard, new(250, -250), new(550, 50), 0.7f, 0, static () => { });
        });
        return page;
    }

    private static void RunLater(this AnimationButtonScale wobble) => wobble.Delay(wobble.RunDotween, 0);

    private static void Again<T>(T component, Action<T> play) where T : Component => component.Repeat(() => play(component), 0.1f, 2);
}
