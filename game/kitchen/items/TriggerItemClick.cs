namespace Talmoria;

/// <summary>The area on which a press reaches a thing of the kitchen.</summary>
public sealed class TriggerItemClick : PressArea
{
    public ItemClickBase itemClick = null!;

    public TriggerItemClick() => Down = Press;

    private void Press() => ManageRestarant.Press(GameObject, () => itemClick.ReadyDish, null, itemClick.RestaurantAction);
}
