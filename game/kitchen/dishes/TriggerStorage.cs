namespace Talmoria;

/// <summary>The area on which a press reaches a plate.</summary>
public sealed class TriggerStorage : PressArea
{
    public StorageBase stg = null!;

    public TriggerStorage() => Down = Press;

    private void Press()
    {
        ManageRestarant.ShowEffect("tap", Pointer.Position);
        stg.OnClickServe();
    }
}
