namespace Talmoria;

public partial class LevelScreen
{
    private const float Width = 620;
    private const float Height = 604;

    /// <summary>What the ribbon with the title adds to the width.</summary>
    private const float Ribbon = 30;
    private const float SlotStep = 98;
    private const float ButtonsY = -234;
    private const float PanelY = -14;
    private const float RowWidth = 510;
    private const float GoalsMiddle = 58;
    private const float StagesY = 200;

    /// <summary>Beside the title.</summary>
    private const float TagsY = 296;
    private const float GuestsApart = 392;

    private static readonly Vector2 HandPlace = new(88, -34);

    /// <summary>Builds such a screen; the way on is named by its term.</summary>
    protected static GameObject Build<T>(string name, string playTerm, Tone tone) where T : LevelScreen, new() => Popup.Window<T>(name, Width, Height, (window, screen) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, PanelY);
        window.Panel.Parent!.Add<AsideInLessons>(static window => window.Width = Width + Ribbon);
        screen.imgBGLevel = window.Back;
        screen.guests = new Onlookers(window.Panel.Parent!, -GuestsApart, GuestsApart);
        screen.BuildPasses(window.Panel);
        screen.txtLevel = window.Title("", tone);
        screen.btnClose = window.Close(() => { });
        screen.BuildStages(window.Panel);
        screen.BuildGoals(window.Panel);
        screen.BuildBoosters(window.Panel);
        screen.btnUpgrade = window.Panel.WideButton("Result/Upgrade", -155, ButtonsY, 220, Tone.Orange, 74);
        screen.itTime = screen.btnUpgrade.GameObject.Picture("rigs/arrow_up", 104, 38, 44).GameObject.Add<ZoomBtn>();
        screen.btnPlay = window.Panel.WideButton(playTerm, PlayBesideUpgrade, ButtonsY, 286, height: 80);
        HandController.AddTo(screen.btnPlay.GameObject, HandPlace);
        window.PopIn(screen.btnUpgrade, screen.btnPlay);
    });

    private void BuildStages(GameObject panel)
    {
        steps = StarSteps.Create(panel, 0, StagesY);
        (objProgress, ProcessRank, LstImgrank) = (steps.GameObject, steps.Bar, steps.Stars);
        (LstObjKey, lstObjCard, lstGemRank, lstGemStage2, lstGemStage3) = (steps.Keys, steps.Cards, steps.Gems, steps.GemsOfSecond, steps.GemsOfThird);
        extraRound = ExtraRound.Create(panel, 0, StagesY);
        HardLevelGroup = panel.Area("Hard", 206, TagsY, 0, 0);
        HardLevelGroup.Icon("ui/reward/gem", -24, 0, 40, 40);
        txtRewardHard = HardLevelGroup.Text("", 26, 1, 60, 40, 28, "Purple");
        difficulty = panel.Fill("ui/panel/tag_red", -224, TagsY, 136, 46);
        txtDifficulty = difficulty.GameObject.Text("", 0, 5, 106, 28, 21);
    }

    private void BuildGoals(GameObject panel)
    {
        var goals = panel.Area("Goals", 0, GoalsMiddle, 0, 0);
        (goal1Parent, imgGoal1, txtGoal1) = Row(goals, "Goal", ShowInfoGoal1);
        (objCondition, imgTarget, txtTarget) = Row(goals, "Target", ShowInfoGoal2);
        (goal2Parent, imgGoal2, txtGoal2) = Row(goals, "Rule", ShowInfoGoal3);
        aboutKey = goals.Text("", 0, 0, RowWidth, RoomOfLine, 24);
        advice = goals.Text("", 0, 0, RowWidth, RoomOfAdvice, 24);
    }

    private static (GameObject, Image, Label) Row(GameObject goals, string name, Action explain)
    {
        var row = goals.Fill("ui/panel/row", 0, 0, RowWidth, 56, 0.7f);
        row.GameObject.Name = name;
        row.MakeButton(explain).PressScale = 0.98f;
        return (row.GameObject, row.GameObject.Icon("ui/level/goal_coins", -212, 1, 50, 50), row.GameObject.Text("", 36, 2, RowWidth - 110, 44, 27, align: HorizontalAlign.Left));
    }

    private void BuildBoosters(GameObject panel)
    {
        boosters = panel.Area("Boosters", 0, 0, 0, 0);
        orders = panel.Fill("ui/panel/inner", 0, OrdersY, RowWidth, OrdersHeight, 0.8f).GameObject;
        effect = boosters.Area("Effect", -10, -52, 0, 0);
        txtEffect = effect.Text("", 20, 0, 400, 32, 25);
        imgEffect = effect.Icon("ui/boost/boost_1", 0, 0, 36, 36);
        imgEffect.GameObject.Add<IconBeforeText>(follower => (follower.Text, follower.Distance) = (txtEffect, 24));
        boosters.RoundButton("ui/button/help", 246, -52, 38, ClickInforBoost).GameObject.Name = "Info";
        boosterSprite = BoosterSprite.Load();
        Action[] taps = [UsingBosster1, UsingBosster6, UsingBosster3, UsingBosster11, UsingBosster26];
        var slots = PlayBooster.All.Select((booster, i) => boosters.Booster(booster.Id, 0, -128, 88, taps[i])).ToArray();
        foreach (var slot in slots)
        {
            var index = clocks.Count;
            LstBoost.Add(slot.GameObject);
            slot.Button.DisabledPicture = boosterSprite.sprBGInfinity;
            slot.GameObject.Add<UIClickHandle1>();
            slot.Button.PointedAt = () => TellEffect(index);
            clocks.Add(slot.GameObject.Text("", 0, -34, 88, 26, 20, "Plum"));
            Countdown.On(clocks[index], () => PlayBooster.All[index].FreeTime, TimeLeft.ShortClock, () => Show(index));
        }
        (modelBooster1, modelBooster6, modelBooster3) = (ModelBooster.Of(slots[0]), ModelBooster.Of(slots[1]), ModelBooster.Of(slots[2]));
        (modelBooster11, modelBooster26) = (ModelBooster.Of(slots[3]), ModelBooster.Of(slots[4]));
        RecommentBubble = panel.Area("Recommended", 0, 0, 0, 0);
        RecommentBubble.Picture("ui/star", 0, 0, 44);
        RecommentBubble.SetActive(false);
    }

    // Both hang beside the panel, a little below its edge.
    private void BuildPasses(GameObject panel)
    {
        (SSPGroup, imgPoint, txtSSpoint) = Pass("Season", -352, EventSign.SeasonPass);
        (BNPGroup, imgBNPoint, txtBNPoint) = Pass("Bonus", 352, EventSign.BonusPass);
        SSPGroup.Get<Image>()!.MakeButton(ShowSeasonPassPoint);
        btnInfoBonusPass = BNPGroup.Get<Image>()!.MakeButton(ShowBonusPassPoint);

        (GameObject, Image, Label) Pass(string name, float x, EventSign sign)
        {
            var tag = panel.Fill("ui/panel/cell", x, 120, 102, 132, 0.9f);
            tag.GameObject.Name = name;
            tag.GameObject.Term(sign.Title, 0, 36, 80, 34, 16);
            return (tag.GameObject, tag.GameObject.Icon(sign.Picture, 0, -6, 50, 50), tag.GameObject.Text("", 0, -40, 84, 30, 25, "Brown"));
        }
    }
}
