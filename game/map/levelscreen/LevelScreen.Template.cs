namespace Talmoria;

public partial class LevelScreen
{
    private const float Width = 620;
    private const float Height = 570;
    private const float SlotStep = 98;

    /// <summary>Builds such a screen; the way on is named by its term.</summary>
    protected static GameObject Build<T>(string name, string playTerm, Tone tone) where T : LevelScreen, new() => Popup.Window<T>(name, Width, Height, (window, screen) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -14);
        (screen.imgBlack, screen.imgBGLevel) = (window.Backdrop, window.Back);
        screen.txtLevel = window.Title("", tone);
        screen.btnClose = window.Close(() => { });
        screen.BuildStages(window.Panel);
        screen.BuildGoals(window.Panel);
        screen.BuildBoosters(window.Panel);
        screen.btnUpgrade = window.Panel.WideButton("Result/Upgrade", -150, -222, 230, Tone.Orange, 76);
        screen.btnPlay = window.Panel.WideButton(playTerm, 118, -222, 270, height: 82);
        window.PopIn(screen.btnUpgrade, screen.btnPlay);
    });

    private void BuildStages(GameObject panel)
    {
        objProgress = panel.Area("Stages", 0, 160, 0, 0);
        ProcessRank = objProgress.Progress(0, -6, 400).Bar;
        objExtraJob = panel.Area("ExtraJob", 0, 160, 0, 0);
        for (var i = 0; i < MostStars; i++)
        {
            var x = (i - 1) * 185;
            LstImgrank.Add(objProgress.Picture("ui/star_empty", x, 0, 74));
            LstObjKey.Add(objProgress.Picture("ui/reward/key", x + 42, 14, 36).GameObject);
            lstObjCard.Add(objProgress.Picture("ui/reward/card", x + 42, -18, 32).GameObject);
            lstGemRank.Add(objProgress.Picture("ui/reward/gem", x - 42, -16, 34).GameObject);
            objExtraJob.Picture("ui/star", (i - 1) * 95, 0, 80);
        }
        HardLevelGroup = panel.Area("Hard", 214, 214, 0, 0);
        HardLevelGroup.Icon("ui/reward/gem", -24, 0, 40, 40);
        txtRewardHard = HardLevelGroup.Text("", 26, 1, 60, 40, 28, "Purple");
    }

    private void BuildGoals(GameObject panel)
    {
        var goals = panel.Area("Goals", 0, 48, 0, 0);
        (objCondition, imgTarget, txtTarget) = Goal(goals, "Target", ShowInfoGoal2);
        (goal1Parent, imgGoal1, txtGoal1) = Goal(goals, "Goal", ShowInfoGoal1);
        (goal2Parent, imgGoal2, _) = Goal(goals, "Rule", ShowInfoGoal3);
        goal2Parent.AnchoredPosition = new Vector2(150, 0);
        imgGoal2.GameObject.AnchoredPosition = Vector2.Zero;
    }

    private static (GameObject, Image, Label) Goal(GameObject goals, string name, Action explain)
    {
        var card = goals.Fill("ui/panel/inner", 0, 0, 138, 78, 0.8f);
        card.GameObject.Name = name;
        card.MakeButton(explain);
        return (card.GameObject, card.GameObject.Icon("ui/level/goal_coins", -36, 1, 54, 54), card.GameObject.Text("", 28, 2, 66, 44, 29));
    }

    private void BuildBoosters(GameObject panel)
    {
        panel.Divider(-18);
        boosterSprite = BoosterSprite.Load();
        Action[] taps = [UsingBosster1, UsingBosster6, UsingBosster3, UsingBosster11, UsingBosster26];
        var slots = PlayBooster.All.Select((booster, i) => panel.Booster(booster.Id, (i - 2) * SlotStep, -100, 92, taps[i])).ToArray();
        foreach (var slot in slots)
        {
            LstBoost.Add(slot.GameObject);
            clocks.Add(slot.GameObject.Text("", 0, -36, 92, 26, 20, "Plum"));
        }
        (modelBooster1, modelBooster6, modelBooster3) = (ModelBooster.Of(slots[0]), ModelBooster.Of(slots[1]), ModelBooster.Of(slots[2]));
        (modelBooster11, modelBooster26) = (ModelBooster.Of(slots[3]), ModelBooster.Of(slots[4]));
    }
}
