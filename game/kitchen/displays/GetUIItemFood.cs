namespace Talmoria;

/// <summary>Shows a kitchen item as it looks at its upgrade level.</summary>
public sealed class GetUIItemFood : Component
{
    public TYPEUI _typeUI;

    /// <summary>The item whose level chooses the picture, and a second one whose level follows.</summary>
    public IDITEM idItem;
    public IDITEM idJuice;

    /// <summary>What stands before and after the levels.</summary>
    public string _preName = "";
    public string _lastName = "";

    public string _nameSpine = "";
    public string _nameSkin = "";
    public Rig? skeletonGraphic;
    public Image? imageConfig;
    public float scale = 1;

    /// <summary>The name has no level.</summary>
    public bool isDontLoadIndex;

    public string GetName() => _preName + (isDontLoadIndex ? "" : $"{LevelOf(idItem)}") + (isDontLoadIndex || idJuice == IDITEM.NONE ? "" : $"{LevelOf(idJuice)}") + _lastName;

    public static int IndexUpgrade(int index) => Math.Clamp(index, 1, 3);

    protected override void OnEnable()
    {
        if (_typeUI == TYPEUI.SPINE && skeletonGraphic != null) ShowRig(skeletonGraphic);
        if (_typeUI == TYPEUI.SPRITE && imageConfig != null) ShowPicture(imageConfig);
    }

    private static int LevelOf(IDITEM item) => IndexUpgrade(DataManager.GetInstance().GetItemUpgradeData(GameSetting.IDRestaurant, (int)item));

    private void ShowRig(Rig rig)
    {
        rig.DataName = (GameSetting.IDRestaurant == 1 ? "Donut/Skeleton/" : $"res{GameSetting.IDRestaurant}/") + _nameSpine;
        if (_nameSkin.Length > 0) rig.Skin = $"{_nameSkin}{LevelOf(idItem)}";
        rig.Initialize();
        rig.SetAnimation(GetName());
    }

    private void ShowPicture(Image image)
    {
        image.PictureName = GameSetting.IDRestaurant == 1 ? $"Donut/Up{LevelOf(idItem)}/{_lastName}" : $"res{GameSetting.IDRestaurant}/{GetName()}";
        image.SetNativeSize();
        image.GameObject.Size *= scale;
    }
}
