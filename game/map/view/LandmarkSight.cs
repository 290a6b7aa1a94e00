namespace Talmoria;

/// <summary>A landmark on the map: grey and chained until the way past it is open, then alive for ever.</summary>
public sealed partial class LandmarkSight : MapSight
{
    private const float ClosedFoot = 30 / 560f;

    private MapThing look = null!;
    private Rig hand = null!;

    /// <summary>The level at which it stands.</summary>
    public int Level => look.level;

    /// <summary>Whether all keys are there and a tap would open it.</summary>
    public bool IsReady => GameSetting.GetKeyUnlock() == Level && DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap) >= Level - 1;

    public static LandmarkSight Create(GameObject parent, MapThing thing, Vector2 place) =>
        Create<LandmarkSight>(parent, $"Landmark{thing.level}", place, thing.s, new Vector2(210, 280), sight =>
        {
            sight.look = thing;
            sight.Clicked = () => ManageLevel.Instance?.ClickLevel(thing.level);
            sight.hand = sight.GameObject.PointingHand(new Vector2(46, 60));
        });

    public override void Refresh()
    {
        if (GameSetting.GetKeyUnlock() > Level || IsReady) ShowFigure(look.rig);
        else ShowPicture(look.closed, ClosedFoot);
        hand.GameObject.SetActive(IsReady);
    }
}
