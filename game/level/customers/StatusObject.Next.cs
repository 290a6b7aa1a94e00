namespace Talmoria;

// Shows beforehand who will get what lies ready in the kitchen: its picture in that order has a warm rim and breathes.
public sealed partial class StatusObject
{
    private const float RimWidth = 88;
    private const float RimRoom = 12;
    private const float RimFade = 6;
    private const float Breath = 0.06f;
    private const float BreathTime = 1.3f;

    /// <summary>For each place the rim behind its dish.</summary>
    private Image[] rims = [];

    protected override void OnFrame()
    {
        var breath = 1 + Breath * MathF.Sin((float)(Clock.Time % BreathTime) / BreathTime * MathF.Tau);
        for (var place = 0; place < rims.Length; place++)
        {
            var isNext = place < ObjCustomer.LstIDFoodTemp.Count && GameManage.Instance?.IsNext(ObjCustomer, place) == true;
            var rim = rims[place];
            if (!isNext && rim.Alpha == 0) continue;
            rim.Alpha = Math.Clamp(rim.Alpha + (isNext ? RimFade : -RimFade) * Clock.Delta, 0, 1);
            rim.GameObject.LocalScale = new Vector2(breath);
            if (isNext || rim.Alpha == 0) _parentDish[place].LocalScale = new Vector2(isNext ? breath : 1);
        }
    }

    private void PlaceRim(int place, float room)
    {
        rims[place].Alpha = 0;
        rims[place].GameObject.AnchoredPosition = _dish[place].AnchoredPosition;
        rims[place].GameObject.Size = new Vector2(RimWidth, Math.Min(RimWidth, room + RimRoom));
    }
}
