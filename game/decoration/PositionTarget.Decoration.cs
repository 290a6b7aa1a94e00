/*
 * Finds the decoration's controls anew at each access, through the instance that holds them, and
 * gives null while there is no such instance.
 */
namespace Talmoria;

// The places of the decoration.
public static partial class PositionTarget
{
    public static GameObject? ButtonDecorate => ButtonMap.Instance?.Find("decoration");

    public static GameObject? btnMissionDecorate => ButtonMap.Instance?.Find("missions");

    public static GameObject? btnBackMapDecorate => ButtonMap.Instance?.Find("back_map");

    /// <summary>
    /// Only the first mission in the list counts; an empty list gives null.
    /// </summary>
    public static GameObject? btnDoItMission => MissionController.Instance?.lstItemmissionClone.FirstOrDefault()?.btnDoit.GameObject;

    public static GameObject? btnChoose => SelectOptionController.Instance?.btnChoose.GameObject;

    public static GameObject? FirstMission => DecorateController.Instance?.ObjectOf(1).body;
}
