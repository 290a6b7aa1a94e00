using System.Globalization;

namespace Talmoria;

/// <summary>Tells how near the goal was, and lets the player try again.</summary>
public sealed partial class LevelFailed : PopupBase
{
    private Label txtLevel = null!;
    private Label txtGoal = null!;
    private Image imgGoal = null!;

    protected override void OnEnable()
    {
        GameSetting.isGameLose = true;
        AudioManage.instance.PlayLoseSound();
        txtLevel.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), GameSetting.Num_Levels);
        var (picture, reached) = GameSetting.Type_Level switch
        {
            2 => ("ui/level/goal_dishes", GameSetting.Current_Dishes),
            3 => ("ui/level/goal_likes", GameSetting.Current_Likes),
            4 => ("ui/level/goal_combo", GameSetting.Coins_Combo),
            _ => ("ui/level/goal_coins", GameSetting.Current_Coins),
        };
        imgGoal.PictureName = picture;
        txtGoal.Text = $"{reached}/{GameSetting.GOAL}";
    }

    [Template("Prefab/LevelFailed")]
    private static GameObject Build() => Popup.Window<LevelFailed>("LevelFailed", 600, 300, static (window, failed) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -60);
        panel.Picture("stage/heart_broken", 0, 300, 200);
        failed.txtLevel = window.Banner("stage/lose_banner", "", Tone.Blue);
        var goal = panel.Counter("ui/level/goal_coins", 0, 40, 320, height: 66);
        (failed.imgGoal, failed.txtGoal) = (goal.Icon, goal.Text);
        panel.Term("Tips/Tip20", 0, -42, 500, 60, 23);
        panel.WideButton("Play", 0, -136, 280, click: static () => LevelRoad.Open(GameSetting.Num_Levels));
    });
}
