namespace Talmoria;

/// <summary>The grid of places between which guests walk outdoors. There is one for the whole game.</summary>
public sealed class Map : Component
{
    private static Instance<Map> present;

    public Map()
    {
        LstNodePostion = new Vector2[Common.sizeMapX * Common.sizeMapY];
        for (var i = 0; i < LstNodePostion.Length; i++)
        {
            LstNodePostion[i] = new Vector2(Common.posX + Common.sizeWidth * (i % Common.sizeMapX), Common.posY + Common.sizeHeight * (i / Common.sizeMapX));
        }
    }

    /// <summary>The grid; it is made when it is first asked for.</summary>
    public static Map Instance
    {
        get
        {
            if (present.Value is { } known) return known;
            var made = new GameObject("Map");
            present.Set(made.Add<Map>());
            Scenes.Kept.Add(made);
            return present.Value!;
        }
    }

    /// <summary>The places, row by row from the lower left.</summary>
    public Vector2[] LstNodePostion { get; }
}
