using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class PopupLifeTests : PopupFixture
{
    private int closed;

    public PopupLifeTests() => EventDispatcher.Instance.AddListener(EventName.DestroyPopup, (_, _) => closed++);

    [Fact]
    public void A_closed_popup_leaves_a_picture_that_keeps_the_screen_dark_for_the_next_one_but_takes_no_taps()
    {
        Popups.InitBackpack();
        Game.Run(1);
        var tapped = 0;
        var below = Popups._parent.Parent!.Area("Below", 0, 0, 400, 400);
        below.Add<PressArea>(area => area.Click = () => tapped++);
        below.Index = 0;
        BackpackController.Instance!.Hide();
        Popups.InitMoreTicket();
        Assert.InRange(MoreTicket.Instance!.GameObject.Find("Backdrop")!.Get<Image>()!.Alpha, 0.8f, 0.86f);

        MoreTicket.Instance!.Hide();
        Game.Step(2);
        Tap(below);
        Assert.Equal(1, tapped);
        Game.Run(1);
        Assert.Empty(Popups._leaving!.Children);

        Popups.InitPopupError();
        Game.Run(1);
        Tap(PopupHands.CloseOf(Newest.Get<PopupBase>()!).GameObject);
        Assert.NotEmpty(Popups._leaving.Children);
        Game.Run(1);
        Assert.Empty(Popups._leaving.Children);
    }

    [Fact]
    public void The_screen_stays_dark_and_the_counters_stay_from_one_window_to_the_one_that_it_leads_to()
    {
        ConnectDB.LoadDataGame();
        foreach (var (open, goOn) in new (Action, Action)[]
        {
            (Popups.InitSetting, static () => SettingControler.Instance!.OnSelectLanguage()),
            (Popups.InitLanguage, static () => SettingLanguage.Instance!.Close()),
            (Popups.InitPiggyBank, static () => GameLoop.Find<PiggyBankManage>()!.ShowPopupTut()),
            (Popups.InitPopupTutPiggy, static () => GameLoop.Find<PiggyContent>()!.ClickBtnClose()),
            (() => Popups.InitShopAI(5), static () => GameLoop.Find<ShopAI>()!.ClickMoreOffer()),
        })
        {
            open();
            Game.Run(1);
            goOn();
            var next = Popups._parent.Children.Last(static popup => popup.Find("Backdrop") != null);
            Assert.InRange(next.Find("Backdrop")!.Get<Image>()!.Alpha, 0.8f, 0.86f);
            Assert.NotEqual(0, MiniTopbar.Instance?.imgGem.GameObject.Parent!.LocalScale.X);
            next.Get<PopupBase>()!.Hide();
            Game.Run(1);
        }
    }

    [Fact]
    public void A_hidden_window_on_a_popup_leaves_its_picture_in_front_of_that_popup()
    {
        Popups.InitBackpack();
        var below = BackpackController.Instance!.GameObject;
        var window = Templates.Create<SettingControler>(below).GameObject;
        window.SetActive(true);
        Game.Run(1);
        PopupExit.Hide(window);
        Assert.False(window.ActiveSelf);
        Assert.NotNull(below.Children[^1].Get<Afterimage>());
        Game.Run(1);
        Assert.Same(window, below.Children[^1]);
    }

    [Fact]
    public void A_popup_that_was_opened_over_another_one_leaves_its_picture_in_front_of_it()
    {
        Popups.InitBackpack();
        var below = BackpackController.Instance!.GameObject;
        Popups.InitPopupError();
        Game.Run(1);
        Newest.Get<PopupBase>()!.Hide();
        Assert.NotNull(below.Children[^1].Get<Afterimage>());
        Popups.InitPopupError();
        Assert.InRange(Newest.Find("Backdrop")!.Get<Image>()!.Alpha, 0.8f, 0.86f);
        Game.Run(1);
        Assert.Null(below.Children[^1].Get<Afterimage>());
    }

    [Fact]
    public void A_popup_that_fills_the_screen_fades_also_when_it_closes_right_after_the_one_over_it()
    {
        Popups.InitPopupWorldMap();
        var below = WorldMap.Instance!.GameObject;
        Popups.InitPopupError();
        Game.Run(1);
        Newest.Get<PopupBase>()!.Hide();
        Game.Step(2);
        WorldMap.Instance!.Hide();
        Assert.Equal(below.Name, Assert.Single(Popups._leaving!.Children).Name);
    }

    [Fact]
    public void A_popup_closes_in_the_way_that_fits_its_state()
    {
        Popups.InitComingSoon();
        var popup = Newest.Get<PopupBase>()!;
        Discard(popup);
        Assert.True(Alive(popup));

        popup.GameObject.SetActive(false);
        popup.Hide();
        Assert.True(Alive(popup));
        popup.Show();
        Assert.True(popup.IsRunning);

        popup.Hide();
        Assert.False(Alive(popup));
        popup.Hide();
        Assert.Equal(1, closed);

        Popups.InitComingSoon();
        popup = Newest.Get<PopupBase>()!;
        popup.GameObject.SetActive(false);
        Discard(popup);
        Assert.False(Alive(popup));
        Assert.Equal(2, closed);
    }

    [Fact]
    public void A_growing_popup_opens_and_closes_while_the_game_stands_still()
    {
        Clock.Scale = 0;
        var root = Popup.Window<Growing>("Growing", 400, 300, static (_, _) => { });
        root.SetParent(Popups._parent);
        var popup = root.Get<Growing>()!;
        Assert.Equal(Vector2.Zero, popup.BG.LocalScale);

        var darkness = -1f;
        popup.ShowPopup(() => darkness = popup.imgBlack.Alpha);
        Game.Run(0.55);
        Assert.Equal(Vector2.One, popup.BG.LocalScale);
        Assert.Equal(0, darkness);
        Game.Run(0.45);
        Assert.Equal(0.87f, popup.imgBlack.Alpha, 3);

        popup.HidePopup();
        Game.Run(0.05);
        Assert.True(Alive(popup));
        Game.Run(0.1);
        Assert.False(Alive(popup));
        Assert.Equal(1, closed);
    }

    [Fact]
    public void Escape_closes_the_newest_popup_first()
    {
        Popups.InitComingSoon();
        var first = Newest;
        Popups.InitSetting();
        var second = Newest;
        Game.Run(1);

        Keys.Press(Key.Escape);
        Game.Step();
        Keys.Release(Key.Escape);
        Game.Step();
        Assert.True(Alive(first));
        Assert.False(Alive(second));

        Keys.Press(Key.Escape);
        Game.Step();
        Assert.False(Alive(first));
    }

    [Fact]
    public void An_old_scene_that_ends_late_leaves_the_new_one_its_popups()
    {
        var next = UIController.AddTo(Scenes.Current.Add("Next"), STATUSGAME.SceneGamePlay);
        Popups.GameObject.Destroy();
        Assert.Same(next, UIController.Instance);
        Assert.Equal(STATUSGAME.SceneGamePlay, GameSetting.STATUSGAME);
    }

    [Fact]
    public void Some_popups_are_there_once_and_others_every_time()
    {
        Popups.InitPopupHelp();
        Popups.InitPopupHelp();
        Assert.Equal(2, Popups._parent.Children.Count);

        Popups.InitDailyBonus();
        Popups.InitDailyBonus();
        Assert.Single(Popups._parent.Children, static popup => popup.Get<DailyBonusController>() != null);

        Popups.InitSpinWheelPack();
        var pack = GameLoop.Find<IAPSpinPackController>()!;
        pack.GameObject.SetActive(false);
        Popups.InitSpinWheelPack();
        Assert.Same(pack, GameLoop.Find<IAPSpinPackController>());

        foreach (var popup in Popups._parent.Children) popup.SetActive(false);
        Popups.InitPopupShop(TAB_IAP.GEM);
        Popups.InitPopupShop(TAB_IAP.BUNDLES);
        Popups.InitIAPAds();
        Game.Run(1);
        Assert.Equal((1, 0), (GameLoop.All<ShopController>().Count(), GameLoop.All<IAPAds>().Count()));
        ShopController.Instance!.GameObject.Destroy();
        Game.Run(0.1);
        Assert.Empty(GameLoop.All<IAPAds>());
        Game.Run(0.2);
        Assert.Single(GameLoop.All<IAPAds>());
    }

    [Fact]
    public void An_open_reward_bubble_moves_and_fits_its_rewards()
    {
        Popups.InitReviewRewardEvent(new Vector2(50, 60), 3);
        var bubble = Newest;
        Assert.Equal(new Vector2(308, 95), bubble.Size);

        Popups.InitReviewRewardFoodFest(new Vector2(-70, 20), 3);
        Assert.Same(bubble, Newest);
        Assert.Equal(369.6f, bubble.Size.X, 3);
        Assert.Equal(new Vector2(-70, 20), bubble.Position);
    }

    [Theory]
    [InlineData(75, 25)]
    [InlineData(-75, -25)]
    [InlineData(0, 50)]
    public void A_toast_rises_from_its_control_and_goes_by_itself(float end, float start)
    {
        var control = Popups._parent.Area("Control", 100, 40, 50, 50);
        Popups.InitPopupWarning(1, control, "Three times No Burn", new Vector2(0, end), 1);
        var toast = UIWarningHandle.Instance!;
        Assert.Equal(start, toast.GameObject.LocalPosition.Y);
        Assert.Equal(Vector2.Zero, toast.GameObject.LocalScale);

        Game.Run(0.35);
        Assert.Equal(new Vector2(0, end), toast.GameObject.LocalPosition);
        toast.ShowWarning(1, control, "Something else", Vector2.Zero, 1);
        Assert.Equal("Three times No Burn", toast.txtContent.Text);

        Game.Run(1.1);
        Assert.False(toast.GameObject.ActiveInHierarchy);
        Assert.Same(toast, UIWarningHandle.Instance);
        Game.Run(0.5);
        Assert.Null(UIWarningHandle.Instance);
    }

    [Fact]
    public void A_toast_goes_when_a_window_opens_over_its_control_and_stays_when_one_closes()
    {
        var below = Popups.Open<Message>();
        var window = Popups.Open<Message>();
        var closing = Popups.Open<Message>();
        Popups.InitPopupWarning(1, window.GameObject, "Earn more points", new Vector2(0, 75), 60);
        var toast = UIWarningHandle.Instance!;
        closing.Hide();
        Game.Run(0.5);
        Assert.True(toast.GameObject.ActiveInHierarchy);
        Popups.Open<Message>();
        Game.Run(0.1);
        Assert.False(toast.GameObject.ActiveInHierarchy);
        Assert.True(below.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_tap_closes_a_toast()
    {
        Popups.InitPopupWarning(3, Popups._parent, "Closed by a tap", new Vector2(0, 50), 60);
        Game.Run(0.5);
        var toast = UIWarningHandle.Instance!;
        Tap(toast.btnHide);
        Assert.False(toast.GameObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.3)]
    [InlineData(3)]
    public void Elements_find_their_places_however_early_the_popup_was_hidden(double seconds)
    {
        var panel = Popups._parent.Area("Panel", 0, 0, 400, 300);
        panel.SetActive(false);
        var buttons = Enum.GetValues<MoveType>().Select(move => (Move: move, Button: panel.Area(move.ToString(), 10 * (int)move, 20, 50, 50))).ToArray();
        panel.Add<EFPopupBtn>(entrance => entrance.Btn.AddRange(buttons.Select(static entry => new ButtonEF { Btn = entry.Button, MoveType = entry.Move, duration = 0.2f })));
        for (var round = 0; round < 2; round++)
        {
            panel.SetActive(true);
            Game.Run(seconds);
            panel.SetActive(false);
            Game.Step();
        }
        panel.SetActive(true);
        Game.Run(3);

        Assert.Equal(Vector2.One, panel.LocalScale);
        Assert.All(buttons, static entry =>
        {
            Assert.Equal(new Vector2(10 * (int)entry.Move, 20), entry.Button.LocalPosition);
            Assert.Equal(Vector2.One, entry.Button.LocalScale);
        });
    }

    [Fact]
    public void A_popup_that_was_left_while_it_shrank_comes_back_whole()
    {
        var panel = Popups._parent.Area("Panel", 0, 0, 400, 300);
        var group = panel.Add<CanvasGroup>();
        var entrance = panel.Add<EFPopupBtn>(static entrance => (entrance.HideCV, entrance.ScaleWhenShowPopup) = (true, false));
        Game.Run(1);
        foreach (var seconds in (double[])[0.1, 1])
        {
            entrance.Enabled = false;
            Game.Run(seconds);
            Assert.NotEqual(1, group.Alpha);
            entrance.Enabled = true;
            Game.Run(1);
            Assert.Equal((Vector2.One, 1f), (panel.LocalScale, group.Alpha));
        }
    }

    private static void Discard(PopupBase popup) =>
        typeof(PopupBase).GetMethod("DestroyPopup", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.Invoke(popup, null);

    private sealed class Growing : UIPopup;
}
