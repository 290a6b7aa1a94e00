/*
 * Records a win and shows it: stars, level label and coins. Build creates the window and fills the
 * star list and the two labels, which OnEnable then reads, so it has to run first. OnEnable raises
 * the stored stage of the level, and that one number decides both what is saved and how many stars
 * appear. The button hands over to LevelRoad for the next level.
 */
namespace Talmoria;

/// <summary>Tells that the level is won, and leads to the next one.</summary>
public sealed partial class GameWin : PopupBase
{
    private const float StarTime = 0.25f;

    private readonly List<GameObject> stars = [];
    private Label txtLevel = null!;
    private Label txtCoins = null!;

    /// <summary>The pass points that this win has brought.</summary>
    public static int PointSSPWin { get; set; }

    protected override void OnEnable()
    {
        // The stored stage plus one, capped at 3: a stored 0 becomes 1, a stored 3 stays 3.
        var stage = Math.Min(3, DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) + 1);
        DataManager.GetInstance().SetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels, stage);
        // Unlocks the following level only if this one equals the value of OnGetLevel(0); winning
        // any other level leaves the unlock as it is.
        if (GameData.OnGetLevel(0) == GameSetting.Num_Levels) GameData.OnSetLevelUnlock(0, GameSetting.Num_Levels + 1);
        AudioManage.instance.PlayGameWin();
        txtLevel.Text = $"{GameSetting.Num_Levels}-{stage}";
        GameObject.TweenInt(0, GameSetting.Current_Coins, 1, coins => txtCoins.Text = $"+{coins}").Delay(0.6f);
        // Active stars grow from nothing one after another, with delays of 0.5, 0.75 and 1 second.
        // At stage 2 the third stays inactive and only its empty place is seen.
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].SetActive(i < stage);
            stars[i].LocalScale = Vector2.Zero;
            stars[i].TweenScale(1, StarTime).Ease(Ease.OutBack).Delay(0.5f + i * StarTime);
        }
    }

    [OnGameStart]
    private static void Reset() => PointSSPWin = 0;

    [Template("UI/Gameplay/GameWin")]
    private static GameObject Build() => Popup.Window<GameWin>("GameWin", 640, 330, static (window, win) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -80);
        var rays = window.Root.Picture("fx/rays", 0, 130, 1000);
        rays.Alpha = 0.5f;
        rays.GameObject.Index = 1;
        rays.GameObject.TweenRounds(360, 40).Ease(Ease.Linear).Forever();
        window.Root.Area("Confetti", 0, 0, 0, 0).Add<Effect>(static rain => rain.DataName = "confetti_rain");
        window.Banner("stage/win_banner", "Congrat");
        // Each entry holds x, y, rotation and size. Their order is the order of the star list, so
        // stage 1 lights the left star.
        foreach (var (x, y, turn, size) in new[] { (-143f, 300f, 12f, 142f), (0f, 327f, 0f, 180f), (143f, 300f, -12f, 142f) })
        {
            var place = panel.Picture("stage/star_place", x, y, size).GameObject;
            place.LocalRotation = turn;
            win.stars.Add(place.Picture("stage/star_big", 0, 1, size * 0.94f).GameObject);
        }
        win.txtLevel = panel.Picture("stage/win_ribbon", 0, 86, 214).GameObject.Text("", 0, 3, 120, 28, 22, "Purple");
        win.txtCoins = panel.BigReward(14, "", 0, -6).Count;
        panel.WideButton("Play", 0, -150, 280, click: static () => LevelRoad.Open(LevelRoad.Next));
    });
}
