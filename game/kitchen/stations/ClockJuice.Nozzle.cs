namespace Talmoria;

// The nozzle of a machine that fills its cups one after the other.
public sealed partial class ClockJuice
{
    private const float MoveTime = 0.1f;
    private const int MostCups = 3;

    private static readonly Vector2 PizzaNozzleHome = new(30, -23);
    private static readonly Vector2[] PlacesInRestaurant10 = [new(-35, 300), new(0, 370), new(-45, 465)];

    // Where the nozzle stands over each cup, for machines with one, two and three of them.
    public Vector2 PosCup1_lv1;
    public Vector2 PosCup1_lv2;
    public Vector2 PosCup2_lv2;
    public Vector2 PosCup1_lv3;
    public Vector2 PosCup2_lv3;
    public Vector2 PosCup3_lv3;

    /// <summary>How far the nozzle leans while it pours, in degrees.</summary>
    public float rotation;

    private bool HasPictureNozzle => Restaurant == 8;

    private GameObject? Nozzle => HasPictureNozzle ? ImgProduct?.GameObject : ObjProduct?.GameObject;

    /// <summary>Learns where the parts "over glass 1" to "3" of the kitchen are.</summary>
    public void StandOver(Dictionary<string, GameObject> parts)
    {
        PosCup1_lv1 = PosCup1_lv2 = PosCup1_lv3 = Over(1);
        PosCup2_lv2 = PosCup2_lv3 = Over(2);
        PosCup3_lv3 = Over(3);

        Vector2 Over(int glass) => parts.GetValueOrDefault($"over glass {glass}")?.LocalPosition ?? Vector2.Zero;
    }

    /// <summary>Sends the nozzle to the next empty cup, unless it pours already.</summary>
    public override void PlayAnimRot()
    {
        if (idCup != -1) return;
        Take(ValuesAtNozzle());
        if (lvUpMachine is < 1 or > MostCups) return;
        var cup = LstCoffee.FindIndex(0, Math.Min(lvUpMachine, LstCoffee.Count), static full => full == 0);
        if (cup < 0) return;
        idCup = cup;
        switch (Restaurant)
        {
            case 2: SetOrder(cup == 2 ? 4 : 6); break;
            case 8:
                SetOrder(cup switch { 0 => 2, 1 => 1, _ => -1 });
                rotation = 45;
                break;
            case 10: GameObject.LocalPosition = PlacesInRestaurant10[cup]; break;
        }
        if (Nozzle is not { } nozzle) return;
        nozzle.TweenRotation(rotation, MoveTime);
        nozzle.TweenLocalPosition(PlaceOver(cup), MoveTime).RealTime().OnDone(EnableAnimRot);
    }

    /// <summary>Begins to pour.</summary>
    public void EnableAnimRot()
    {
        if (ManageRestarant.Items is [{ _clock: { } machine }, ..]) machine.GameObject.SetActive(true);
        if (ObjProduct != null) PlayEither(ObjProduct, lvUpMachine, "active", true, TimeCook > 0 ? timeAnimActive / TimeCook : 1, "action");
    }

    /// <summary>A cup is full: the nozzle goes on to the next empty one, or home.</summary>
    public void DisableAnimRot()
    {
        fullCup = !LstCoffee.Take(lvUpMachine).Contains(0);
        idCup = -1;
        if (!fullCup)
        {
            PlayAnimRot();
            return;
        }
        if (Nozzle is not { } nozzle) return;
        nozzle.TweenRotation(0, MoveTime);
        nozzle.TweenLocalPosition(HasPictureNozzle ? PizzaNozzleHome : Vector2.Zero, MoveTime).RealTime().OnDone(Rest);
    }

    private void Rest()
    {
        if (HasPictureNozzle)
        {
            SetOrder(2);
            return;
        }
        if (ObjProduct != null) PlayEither(ObjProduct, lvUpMachine, "idle", true);
        if (Restaurant == 2) SetOrder(4);
    }

    private Vector2 PlaceOver(int cup) => (lvUpMachine, cup) switch
    {
        (1, _) => PosCup1_lv1,
        (2, 0) => PosCup1_lv2,
        (2, _) => PosCup2_lv2,
        (_, 0) => PosCup1_lv3,
        (_, 1) => PosCup2_lv3,
        _ => PosCup3_lv3,
    };

    private void SetOrder(int order)
    {
        if (Nozzle?.Get<Sorting>() is { } sorting) sorting.Order = order;
    }
}
