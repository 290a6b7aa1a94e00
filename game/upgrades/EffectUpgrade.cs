namespace Talmoria;

/// <summary>Lets a thing of a kitchen shine once when it was upgraded for the first time since the last level. What was delivered always does, and says what it does better.</summary>
public sealed class EffectUpgrade : KitchenThing
{
    private const string Shine = "upgrade_done";
    private const float GainScale = 1.2f;
    private const float HalfSign = 46;

    private IDITEM idItem;

    /// <summary>Watches over an upgrade item whose middle is at a place on the canvas.</summary>
    public static void AddTo(GameObject kitchen, int item, Vector2 place)
    {
        var watch = new GameObject($"Upgrade{item}", kitchen) { Position = place };
        watch.Add<Sorting>(sorting => sorting.Layer = "TableTop");
        watch.Add<EffectUpgrade>(effect => effect.idItem = (IDITEM)item);
    }

    protected override void OnEnable() => EventDispatcher.Instance.AddListener(EventName.UpgradeItem, ShowEffectUpgrade);

    protected override void OnDisable() => EventDispatcher.Instance.RemoveListener(EventName.UpgradeItem, ShowEffectUpgrade);

    private void ShowEffectUpgrade(EventName eventName, object? obj)
    {
        var (data, item) = (DataManager.GetInstance(), (int)idItem);
        CheckShowEffect(item, data.GetEffectUpgradeData(Restaurant, item), LevelOf(item));
    }

    private void CheckShowEffect(int id, int eff, int lvl)
    {
        if (eff >= lvl) return;
        var rows = ConnectDB.GetUpgradeRes(Restaurant)[id];
        var wasDelivered = rows[lvl - 1].TimeWait > 0;
        if (eff == 1 || wasDelivered) Effects.Play(Shine, GameObject.Position, GameObject);
        if (wasDelivered) GainSign.Celebrate(GameObject, Vector2.Zero, signs => GainSign.Show(signs, rows[eff - 1], rows[lvl - 1], -HalfSign * GainScale, 0, GainScale));
        DataManager.GetInstance().SetEffectUpgradeData(Restaurant, id, lvl);
    }
}
