namespace Talmoria;

/// <summary>The ribbon before a new restaurant. A tap cuts it, and so does the restaurant itself after a moment.</summary>
public sealed class Khaitruong : Component
{
    private const float Speed = 1.35f;

    private Rig AnimKhaitruong = null!;
    private bool click;

    /// <summary>The restaurant that opens.</summary>
    public int IDRes { get; private set; }

    public static Khaitruong Create(GameObject parent, MapThing restaurant, Vector2 place) =>
        new GameObject("Ribbon", parent) { LocalPosition = place, LocalScale = new Vector2(restaurant.s), Size = new Vector2(230, 200), Pivot = new Vector2(0.5f, 0) }.Add<Khaitruong>(ribbon =>
        {
            ribbon.IDRes = restaurant.id;
            ribbon.AnimKhaitruong = ribbon.GameObject.Add<Rig>(rig => (rig.DataName, rig.StartingAnimation) = (MapThing.NameOf(restaurant.ribbon), "idle"));
            ribbon.GameObject.Add<Button>(button => button.Click = ribbon.ClickbtnKhaitruong);
        });

    /// <summary>Fires what celebrates the opening.</summary>
    public void Playeffect()
    {
        Effects.Play("fireworks", GameObject.Position + new Vector2(0, 150), GameObject);
        foreach (var side in new[] { -1, 1 })
        {
            Effects.Play(side < 0 ? "confetti_cannon_left" : "confetti_cannon_right", GameObject.Position + new Vector2(side * 150, 20), GameObject);
        }
    }

    /// <summary>Cuts the ribbon, once.</summary>
    public void ClickbtnKhaitruong()
    {
        if (click) return;
        click = true;
        AudioManage.instance.PlayButtonClick();
        AudioManage.instance.PlayFireNew();
        ManageLevel.ContinueByItself();
        Hurry.While(StartRoutine(AnimHide()));
    }

    protected override void OnEnable() => AudioManage.instance.HoldMusic();

    private IEnumerator<Wait> AnimHide()
    {
        AnimKhaitruong.SetAnimation("active", false, Speed);
        yield return Wait.Seconds(AnimKhaitruong.Length("active") / Speed);
        yield return Wait.Until(static () => MapCourse.HasRoom);
        DataSyncUtils.ByItself(() => UIController.Instance?.InitNewRestaurant(IDRes));
        yield return Wait.FrameEnd;
        GameObject.Destroy();
    }
}
