/*
 * Opens a restaurant in the save and celebrates it until the player taps. OpenWith does the
 * lasting work at once: it marks the restaurant as open, raises the unlocked levels and gives the
 * rewards of the matching box. Hide only presents what the grant has collected, and then
 * ShowNewLevels updates the map. The gift field carries the box from opening to that last step.
 */
namespace Talmoria;

/// <summary>Celebrates a new restaurant, then shows what its opening brought.</summary>
public sealed class NewRestaurant : PopupBase, IOpenedWith<int>
{
    private static Instance<NewRestaurant> instance;

    /// <summary>
    /// Collects what OpenWith gives, so that Hide can present the same rewards.
    /// </summary>
    private readonly RewardGrant grant = new("UNLOCK_NEW_REST", "UNLOCK_NEW_REST", "UNLOCK_NEW_REST", true);
    private Image imgBlack = null!;
    private Rig house = null!;
    private Label txtName = null!;
    private ItemRewardBox? gift;
    private bool isClosed;

    public static NewRestaurant? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.NewRestaurant;

    /// <summary>Opens the restaurant in the save, with the levels and rewards that come with it.</summary>
    public void OpenWith(int data)
    {
        // The world is the one the player is in, not one looked up from the restaurant. A number
        // that the restaurant table lacks throws here, before anything is saved.
        var (world, restaurant) = (GameSetting.IDWorldMap, ResMap.dicRestaurant[data]);
        house.DataName = $"map/res{data}";
        txtName.Text = restaurant.NameRes;
        DataManager.GetInstance().GetDataRes(data).UnlockRes = "ok";
        // Looks for the box at the restaurant's first level; without one the restaurant still
        // opens, but brings no levels or rewards.
        gift = ConnectDB.dicRewardBox.GetValueOrDefault(world)?.Find(box => box.Level == restaurant.LevelStart);
        if (gift != null)
        {
            GameSetting.Num_LevelsTmp = gift.Level;
            // The larger number wins, so levels that are already open never close again.
            GameSetting.SetKeyUnlock(Math.Max(GameSetting.GetKeyUnlock(), gift.LevelUnlock));
            foreach (var (type, quantity) in gift.Rewards) grant.Give(type, quantity);
        }
        GameSetting.AddScoreDailyTask(32, 1);
        GameSetting.AddScoreDailyTask(31, 1);
    }

    public override void Hide()
    {
        // A second tap while the popup closes would present the rewards twice.
        if (isClosed) return;
        isClosed = true;
        AudioManage.instance.PlayButtonClose();
        base.Hide();
        BoxReward2020.Present(grant.Given, ShowNewLevels);
    }

    protected override void OnWake()
    {
        // Leaves an instance that is already set in place.
        if (Instance == null) instance.Set(this);
    }

    protected override void OnEnable()
    {
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        Effects.Play("confetti_cannon_left", new Vector2(-Screen.Size.X / 2, -Screen.Height / 2), GameObject);
        Effects.Play("confetti_cannon_right", new Vector2(Screen.Size.X / 2, -Screen.Height / 2), GameObject);
        // Remembers the scale that Build gave the house, 1.2, so that it grows from nothing back
        // to that size.
        var size = house.GameObject.LocalScale;
        house.GameObject.LocalScale = Vector2.Zero;
        house.GameObject.TweenScale(size, 0.4f).Ease(Ease.OutBack);
    }

    protected override void OnDestroy() => instance.Clear(this);

    [Template("Prefabs/NewRestaurant")]
    private static GameObject Build()
    {
        var root = new GameObject("NewRestaurant");
        root.Stretch();
        var popup = root.Add<NewRestaurant>();
        popup.imgBlack = root.Backdrop();
        var rays = root.Picture("ui/chest/part_rays", 0, 0, 900);
        rays.Alpha = 0.35f;
        rays.GameObject.Add<Turning>();
        root.Term("New Restaurant", 0, 300, 900, 90, 64, "Gold");
        popup.house = root.Area("House", 0, -150, 1, 1).Add<Rig>(static rig => rig.StartingAnimation = "idle");
        popup.house.GameObject.LocalScale = new Vector2(1.2f);
        popup.txtName = root.Text("", 0, -195, 800, 60, 44, "Pink");
        root.TapAnywhere("TaptoContinue", popup.Hide, out _);
        return root;
    }

    private void ShowNewLevels()
    {
        ManageLevel.Instance?.ReUpdateUI();
        // The second number is how many levels were added: a gift with Level 10 and LevelUnlock 20
        // passes 20 and 10.
        if (gift != null) UIMapHandle.Instance?.EffectNewLanding(gift.LevelUnlock, gift.LevelUnlock - gift.Level);
    }
}
