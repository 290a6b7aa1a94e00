namespace Talmoria;

// Shows beforehand who will get what lies ready in the kitchen: its picture in that order has the same light as on the plate.
public sealed partial class StatusObject
{
    private const float LightWidth = 92;
    private const float LightRoom = 16;

    /// <summary>For each place the light behind its dish.</summary>
    private ReadyLight[] lights = [];

    private ReadyLight AddLight(GameObject bubble, int place) => ReadyLight.AddTo(bubble, new Vector2(LightWidth), () => IsNext(place), _parentDish[place]);

    private bool IsNext(int place) => place < ObjCustomer.LstIDFoodTemp.Count && GameManage.Instance?.IsNext(ObjCustomer, place) == true;

    private void PlaceLight(int place, float room)
    {
        lights[place].PutOut();
        lights[place].GameObject.AnchoredPosition = _dish[place].AnchoredPosition;
        lights[place].GameObject.Size = new Vector2(LightWidth, Math.Min(LightWidth, room + LightRoom));
    }
}
