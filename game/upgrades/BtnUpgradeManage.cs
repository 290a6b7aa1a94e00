namespace Talmoria;

/// <summary>The sign at a restaurant on the map that leads to its kitchen. It turns golden when nothing is left to upgrade there.</summary>
public sealed class BtnUpgradeManage : Component
{
    private const int HighestLevel = 3;
    private const float Size = 74;
    private const float FirstLook = 1;
    private const float LookEvery = 4;

    private GameObject TextUpgradeMax = null!;
    private Image imgUpgrade = null!;
    private ArrowAnim arrows = null!;

    public int IdRes { get; private set; }

    public static BtnUpgradeManage Create(GameObject parent, int restaurant, Action click)
    {
        var sign = parent.Picture("ui/button/upgrades", 0, 0, Size);
        sign.MakeButton(click);
        return sign.GameObject.Add<BtnUpgradeManage>(button =>
        {
            (button.IdRes, button.imgUpgrade) = (restaurant, sign);
            button.TextUpgradeMax = sign.GameObject.Area("Max", 0, 0, Size, Size);
            button.TextUpgradeMax.Icon("ui/icon/upgrades", 0, 3, 44, 44);
            button.TextUpgradeMax.Term("Upgrade/Max", 0, -30, 90, 28, 22, "Orange");
            button.TextUpgradeMax.SetActive(false);
            var arrow = sign.GameObject.Area("Arrows", 22, 14, 0, 0).Add<Rig>(static rig => (rig.DataName, rig.TakesTaps) = ("rigs/arrow", false));
            button.arrows = arrow.GameObject.Add<ArrowAnim>(anim => anim.AnimArrow = arrow);
        });
    }

    /// <summary>Whether everything in the kitchen has its last level.</summary>
    public bool CheckDataUpgrade() =>
        ConnectDB.GetUpgradeRes(IdRes) is { Count: > 0 } things && things.Keys.All(item => DataManager.GetInstance().GetItemUpgradeData(IdRes, item) == HighestLevel);

    protected override void OnEnable()
    {
        EventDispatcher.Instance.AddListener(EventName.ObjectUpgradeMap, CheckUpgrade);
        CheckUpgrade(EventName.NONE, null);
        Repeat(PointUp, FirstLook, LookEvery);
    }

    protected override void OnDisable()
    {
        EventDispatcher.Instance.RemoveListener(EventName.ObjectUpgradeMap, CheckUpgrade);
        Cancel(PointUp);
    }

    // The kitchen has something that the player could make better now.
    private void PointUp()
    {
        if (ItemUpgradeHandlde.AffordableIn(IdRes).Any()) arrows.PlayAim();
    }

    private void CheckUpgrade(EventName even, object? ob)
    {
        if (!CheckDataUpgrade()) return;
        imgUpgrade.PictureName = "ui/button/round_gold";
        TextUpgradeMax.SetActive(true);
    }
}
