namespace Talmoria;

/// <summary>Places things as the level of an upgrade item wants it.</summary>
public sealed class SetPosItemGamePlay : KitchenThing
{
    /// <summary>The upgrade item.</summary>
    public int indexItem;

    public List<GameObject> gameObjects = [];

    /// <summary>The places of the things at each level.</summary>
    public List<Vector2> posIndex1 = [];
    public List<Vector2> posIndex2 = [];
    public List<Vector2> posIndex3 = [];

    public void SetPos1() => Place(posIndex1);

    public void SetPos2() => Place(posIndex2);

    public void SetPos3() => Place(posIndex3);

    protected override void OnEnable()
    {
        switch (LevelOf(indexItem))
        {
            case 1: SetPos1(); break;
            case 2: SetPos2(); break;
            case 3: SetPos3(); break;
        }
    }

    private void Place(List<Vector2> places)
    {
        foreach (var (placed, place) in gameObjects.Zip(places)) placed.LocalPosition = place;
    }
}
