namespace Talmoria;

public sealed partial class ButtonMap
{
    private sealed record Entry(string Name, int Level, string Template, Action Click);

    [Template("Map/Buttons")]
    private static GameObject Build()
    {
        var root = new GameObject("ButtonMap");
        root.Stretch();
        return root.Add<ButtonMap>(panel =>
        {
            panel.Column(root, 0, new Vector2(-307, 0),
                new Entry("season_pass", GameSetting.LEVEL_UNLOCK_SSP, "Prefabs/SeasonPass", static () => UIController.Instance?.InitSSP()),
                new Entry("bonus_pass", GameSetting.LEVEL_UNLOCK_BONUSPASS, "Prefabs/BonusPass", static () => UIController.Instance?.InitBonusPass()),
                new Entry("tournament", GameSetting.LevelOpenEvent, "Prefab/FoodTournament", static () => UIController.Instance?.InitPopupTournament()),
                new Entry("food_fest", 15, "Prefabs/FoodFest", static () => UIController.Instance?.InitFoodFest()),
                new Entry("piggy_bank", GameSetting.LEVEL_UNLOCK_PIGGY_BANK, "Prefab/PiggyBank/PiggyPopup", static () => UIController.Instance?.InitPiggyBank()),
                new Entry("starter_kit", GameSetting.LEVEL_UNLOCK_STARTER_KITS, "Prefabs/Starter_Kits", static () => UIController.Instance?.InitPopupStarter_Kits()));
            panel.Column(root, 1, new Vector2(307, 0),
                new Entry("spin_wheel", 1, "Prefabs/SpinWheel", static () => UIController.Instance?.InitPopupSpinWheel()),
                new Entry("daily_bonus", GameSetting.LEVEL_UNLOCK_DAILYBONUS, "Prefabs/DailyBonus", static () => UIController.Instance?.InitDailyBonus()),
                new Entry("tasks", 18, "Prefabs/DailyTask", static () => UIController.Instance?.InitDailyTask()),
                new Entry("achievements", GameSetting.LEVEL_UNLOCK_ACHI, "Prefabs/UIAchievements", static () => UIController.Instance?.InitPopupUIAchievements()));
            panel.Row(root,
                new Entry("world_map", GameSetting.LEVEL_UNLOCK_WORLD_MAP, "Prefabs/WorldMap", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnMap, null)),
                new Entry("friends", GameSetting.LEVEL_UNLOCK_SOCIAL, "Prefabs/UISocial", static () => EventDispatcher.Instance.Dispatch(EventName.clickBtnSocial, null)),
                new Entry("backpack", 1, "Prefabs/Backpack", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnBackpack, null)),
                new Entry("shop", 1, "Prefabs/Shop", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnShop, null)));
            panel.Corner(root,
                new Entry("settings", 1, "Prefabs/Setting", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnSetting, null)),
                new Entry("mail", 1, "Prefabs/UIMailbox", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnMail, null)));
        }).GameObject;
    }

    private static bool IsOpen(Entry entry) => Templates.Exists(entry.Template) && GameData.OnGetLevel(1) >= entry.Level;

    private void Column(GameObject root, float side, Vector2 away, params Entry[] entries)
    {
        var group = Group(root, new Vector2(side, 1), new Vector2(side == 0 ? 52 : -52, -126), away);
        var y = 0f;
        foreach (var entry in entries.Where(IsOpen))
        {
            Add(group, entry, 0, y, SideButton);
            y -= SideDistance;
        }
    }

    private void Corner(GameObject root, params Entry[] entries)
    {
        var group = Group(root, Vector2.One, new Vector2(-47, -39), new Vector2(0, 150));
        var x = 0f;
        foreach (var entry in entries.Where(IsOpen))
        {
            Add(group, entry, x, 0, 70);
            x -= 76;
        }
    }

    // The way into the next level stands at the right end of the lower edge, what the player builds on beside it.
    private void Row(GameObject root, params Entry[] entries)
    {
        var group = Group(root, new Vector2(1, 0), new Vector2(-140, 53), new Vector2(0, -150));
        btnPlay = group.WideButton("", 0, 0, 226, click: ClickPlayButton, height: 82);
        group.GetInChildren<Button>()!.GameObject.Name = "Play";
        btnPlay.GameObject.Text("", 0, 4, 190, 60, 34, "Green");
        btnPlay.GameObject.Add<AnimationsMapButon>();
        var x = -170f;
        foreach (var entry in entries.Where(IsOpen).Reverse())
        {
            Add(group, entry, x, -2, BottomButton);
            x -= BottomDistance;
        }
    }

    private GameObject Group(GameObject root, Vector2 anchor, Vector2 place, Vector2 away)
    {
        var group = root.Area("Group", place.X, place.Y, 1, 1);
        group.Anchor = anchor;
        group.AnchoredPosition = place;
        groups.Add((group, place, away));
        return group;
    }

    private void Add(GameObject group, Entry entry, float x, float y, float size)
    {
        var button = group.RoundButton("ui/button/" + entry.Name, x, y, size, () =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            entry.Click();
        });
        buttons[entry.Name] = button;
    }
}
