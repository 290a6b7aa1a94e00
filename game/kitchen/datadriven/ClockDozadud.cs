namespace Talmoria;

/// <summary>A pan, pot or machine of a kitchen that is described by data alone.</summary>
public sealed class ClockDozadud : ClockBase
{
    private readonly StationSteps steps;

    /// <summary>The upgrade item of the station.</summary>
    public int idCheckUpgrade;

    /// <summary>The upgrade item of the food.</summary>
    public int idItem;

    /// <summary>Seconds of the animation that cooks.</summary>
    public float timeAnim;

    public ManageSoundPan? _mSoundPan;

    /// <summary>How the name of the picture of the ready food begins.</summary>
    public string _name = "";

    public TypeCook _typeCook;
    public TypeFoodCook _typeFood;

    /// <summary>The upgrade item that tells how many plates or portions are filled.</summary>
    public int idStorage;

    public StorageBase[] _storage = [];

    /// <summary>The dish that comes onto the plates.</summary>
    public int idFoodConfig;

    public ClockDozadud() => steps = new StationSteps
    {
        CookTime = () => ConnectDB.GetDozadudTime(Restaurant, idCheckUpgrade, LevelOf(idCheckUpgrade))[0],
        BurnTime = () => ConnectDB.GetDozadudTime(Restaurant, idCheckUpgrade, LevelOf(idCheckUpgrade))[1],
        Sound = () => _mSoundPan,
        Cooking = new StationPlay(() => IsMachine ? Product : Food("song"), true, () => timeAnim / TimeCook),
        Ready = new StationPlay(() => IsMachine ? Product : Food("chin")),
        Burnt = new StationPlay(() => IsMachine ? Product + "chay" : Food("chay"), true, () => IsMachine ? timeAnim / TimeCook : 1),
        Taken = new StationPlay(() => IsMachine ? $"Lv{LevelOf(idCheckUpgrade)}_empty" : Food("empty")),
        SmokesBurnt = true,
    };

    private bool IsMachine => _typeFood == TypeFoodCook.FoodMachine;

    private string Product => $"Lv{LevelOf(idCheckUpgrade)}_{LevelOf(idItem)}";

    protected override StationSteps? Steps => steps;

    public override void SetData()
    {
        ObjProduct?.GameObject.SetActive(true);
        base.SetData();
        FillsPlates = _typeFood == TypeFoodCook.FoodInStorage;
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (ImgProduct != null) ImgProduct.PictureName = $"{_name}{LevelOf(idCheckUpgrade)}";
        if (_typeFood == TypeFoodCook.FoodInStorage) TapVerbs.FillPlates(_storage.Take(LevelOf(idStorage)), idFoodConfig);
        if (_typeFood == TypeFoodCook.FoodSideDish) TapVerbs.FillPortions(this, LevelOf(idStorage), static _ => { });
        if (_typeCook == TypeCook.NoBurn) GameObject.SetActive(false);
    }

    public override void DozadudBurn()
    {
        if (_typeCook != TypeCook.NoBurn) base.DozadudBurn();
    }

    private string Food(string state) => $"Lv{LevelOf(idItem)}_{state}";
}
