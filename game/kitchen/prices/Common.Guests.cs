/*
 * Holds the grid outdoors, fixed walks over it, and the stored pace of guests. The walks come in
 * pieces that fit end to end: a start way leads inward, a bar way turns off it, and one of the
 * first four exits goes on from the bar's last node. Start and bar ways come in three sets that
 * must be used as pairs, since each set turns off at its own columns.
 */
namespace Talmoria;

// The grid on which guests walk outdoors, and the ways through it: each a row of node numbers.
public static partial class Common
{
    /// <summary>The middle of column 0.</summary>
    public const float posX = -1036.8f;

    /// <summary>The middle of row 0.</summary>
    public const float posY = -396;

    /// <summary>
    /// Column c is centred at posX + c * sizeWidth and row r at posY + r * sizeHeight. The grid
    /// lies evenly around the origin: column 27 is at -1036.8 + 27 * 76.8 = 1036.8, row 11 at -396
    /// + 11 * 72 = 396.
    /// </summary>
    public const float sizeWidth = 76.8f;
    public const float sizeHeight = 72;
    public const int sizeMapY = 12;
    /// <summary>
    /// The ways below count on this width: a node is row * 28 + column, so 176 is row 6, column 8,
    /// and 148 is row 5 in the same column. Another width would shift their nodes.
    /// </summary>
    public const int sizeMapX = 28;

    public static readonly Vector2 posEndLeft = new(-800, -130);
    public static readonly Vector2 posEndRight = new(800, -130);

    /// <summary>
    /// Exits 1 to 4 begin beside the last nodes of bar ways 1 to 4, which are 118, 122, 126 and
    /// 130.
    /// </summary>
    public static readonly int[] Donut_TypeCusTakeAExit1 = [117, 116];
    public static readonly int[] Donut_TypeCusTakeAExit2 = [121, 120, 119, 118, 117, 116];
    public static readonly int[] Donut_TypeCusTakeAExit3 = [127, 128, 129, 130, 131, 132, 133, 134, 135, 136];
    public static readonly int[] Donut_TypeCusTakeAExit4 = [131, 132, 133, 134, 135, 136];
    public static readonly int[] Donut_TypeCusTakeAExit5 = [207, 206, 205, 204, 203, 202, 201];

    /// <summary>
    /// Static fields are filled in the order of the text, so a list has to stand below its arrays;
    /// above them it would hold nulls.
    /// </summary>
    public static readonly IReadOnlyList<int[]> Donut_LstTypeCusTakeExit =
        [Donut_TypeCusTakeAExit1, Donut_TypeCusTakeAExit2, Donut_TypeCusTakeAExit3, Donut_TypeCusTakeAExit4, Donut_TypeCusTakeAExit5];

    /// <summary>
    /// The first node lies 28 from the end of the start way: 204 - 28 = 176, and 215 - 28 = 187.
    /// </summary>
    public static readonly int[] Donut_TypeCus0TakeABar1 = [176, 148, 120, 119, 118];
    public static readonly int[] Donut_TypeCus0TakeABar2 = [176, 148, 120, 121, 122];
    public static readonly int[] Donut_TypeCus0TakeABar3 = [187, 159, 131, 130, 129, 128, 127, 126];
    public static readonly int[] Donut_TypeCus0TakeABar4 = [187, 159, 131, 130];

    public static readonly IReadOnlyList<int[]> Donut_LstTypeCus0TakeABar = [Donut_TypeCus0TakeABar1, Donut_TypeCus0TakeABar2, Donut_TypeCus0TakeABar3, Donut_TypeCus0TakeABar4];

    public static readonly int[] Donut_TypeCus0TakeABar1_Res6 = [177, 149, 121, 120, 119, 118];
    public static readonly int[] Donut_TypeCus0TakeABar2_Res6 = [177, 149, 121, 122];
    public static readonly int[] Donut_TypeCus0TakeABar3_Res6 = [186, 158, 130, 129, 128, 127, 126];
    public static readonly int[] Donut_TypeCus0TakeABar4_Res6 = [186, 158, 130];

    public static readonly IReadOnlyList<int[]> Donut_LstTypeCus0TakeABar_Res6 =
        [Donut_TypeCus0TakeABar1_Res6, Donut_TypeCus0TakeABar2_Res6, Donut_TypeCus0TakeABar3_Res6, Donut_TypeCus0TakeABar4_Res6];

    /// <summary>
    /// Turns off at columns 10 and 17, yet ends at the same four nodes as the other sets, so the
    /// exits fit here too.
    /// </summary>
    public static readonly int[] Donut_TypeCus0TakeABar1_Res1 = [178, 150, 122, 121, 120, 119, 118];
    public static readonly int[] Donut_TypeCus0TakeABar2_Res1 = [178, 150, 122];
    public static readonly int[] Donut_TypeCus0TakeABar3_Res1 = [185, 157, 129, 128, 127, 126];
    public static readonly int[] Donut_TypeCus0TakeABar4_Res1 = [185, 157, 129, 130];

    public static readonly IReadOnlyList<int[]> Donut_LstTypeCus0TakeABar_Res1 =
        [Donut_TypeCus0TakeABar1_Res1, Donut_TypeCus0TakeABar2_Res1, Donut_TypeCus0TakeABar3_Res1, Donut_TypeCus0TakeABar4_Res1];

    public static readonly int[] Donut_PositionStart1 = [200, 201, 202, 203, 204];
    public static readonly int[] Donut_PositionStart2 = [219, 218, 217, 216, 215];

    public static readonly IReadOnlyList<int[]> Donut_LstPositionStart = [Donut_PositionStart1, Donut_PositionStart2];

    public static readonly int[] Donut_PositionStart1_Res6 = [200, 201, 202, 203, 204, 205];
    public static readonly int[] Donut_PositionStart2_Res6 = [219, 218, 217, 216, 215, 214];

    public static readonly IReadOnlyList<int[]> Donut_LstPositionStart_Res6 = [Donut_PositionStart1_Res6, Donut_PositionStart2_Res6];

    public static readonly int[] Donut_PositionStart1_Res1 = [200, 201, 202, 203, 204, 205, 206];
    public static readonly int[] Donut_PositionStart2_Res1 = [219, 218, 217, 216, 215, 214, 213];

    public static readonly IReadOnlyList<int[]> Donut_LstPositionStart_Res1 = [Donut_PositionStart1_Res1, Donut_PositionStart2_Res1];

    public static int Res1_DecoFlower_Bonus { get; set; }
    public static int Res1_DecoChair_Bonus { get; set; }

    /// <summary>The unit of all walking times of guests, in seconds.</summary>
    public static float TimeWalkCus
    {
        // The key is the property's name, so renaming it loses sight of the value stored before.
        get => StoredSettings.GetFloat(nameof(TimeWalkCus), 0.25f);
        set => StoredSettings.SetFloat(nameof(TimeWalkCus), value);
    }

    /// <summary>How fast guests walk out, in units per second.</summary>
    public static float SpeedCusOut
    {
        get => StoredSettings.GetFloat(nameof(SpeedCusOut), 300);
        set => StoredSettings.SetFloat(nameof(SpeedCusOut), value);
    }

    [OnGameStart]
    private static void ResetBonuses() => Res1_DecoFlower_Bonus = Res1_DecoChair_Bonus = 0;
}
