namespace Talmoria;

/// <summary>The area on which a press reaches a plate.</summary>
public sealed class TriggerStorage : PressArea
{
    public StorageBase stg = null!;

    /// <summary>What a press does instead of serving the dish.</summary>
    public Action? Tapped;

    public TriggerStorage() => Down = Press;

    private void Press() => ManageRestarant.Press(GameObject, () => stg.ReadyDish, stg._parentFood, Tapped ?? stg.OnClickServe);
}
