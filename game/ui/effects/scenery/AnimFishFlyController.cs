/*
 * Starts a round of leaps every three seconds, the first after one second, and changes between two
 * places from round to round. InitAnim shows the first fish at once and the others by delay;
 * AnimFishFly plays each leap when its object is enabled. Build makes the group and its three
 * fish.
 */
namespace Talmoria;

/// <summary>Lets three fish leap one after the other, at two places in turn.</summary>
public sealed class AnimFishFlyController : Component
{
    private const float Delay2 = 0.5f;
    private const float Delay3 = 1;

    /// <summary>Holds the fish.</summary>
    public GameObject objFishPfrefab = null!;
    public GameObject fish1 = null!;
    public GameObject? fish2;
    public GameObject? fish3;
    public Vector2 vec1 = new(20, 10);
    public Vector2 vec2 = new(120, 25);

    private bool isAtSecond;

    public void InitAnim()
    {
        // A leap starts on enabling, so fish still switched on from the last round must go off
        // first, or they would not leap again.
        fish1.SetActive(false);
        fish2?.SetActive(false);
        fish3?.SetActive(false);
        // The group moves while its fish are hidden; the first round uses vec1.
        objFishPfrefab.LocalPosition = isAtSecond ? vec2 : vec1;
        isAtSecond = !isAtSecond;
        fish1.SetActive(true);
        Delay(ActiveFish2, Delay2);
        // The last fish starts after 1 second and flies for 0.8, well within the round of 3.
        Delay(ActiveFish3, Delay3);
    }

    public void ActiveFish2() => fish2?.SetActive(true);

    public void ActiveFish3() => fish3?.SetActive(true);

    protected override void OnStart() => Repeat(InitAnim, 1, 3);

    [Template("Prefab/LeapingFish")]
    private static GameObject Build()
    {
        var root = new GameObject("LeapingFish");
        return root.Add<AnimFishFlyController>(leaps =>
        {
            leaps.objFishPfrefab = root.Area("Group", 0, 0, 0, 0);
            (leaps.fish1, leaps.fish2, leaps.fish3) = (AnimFishFly.Create(leaps.objFishPfrefab, 1), AnimFishFly.Create(leaps.objFishPfrefab, 2), AnimFishFly.Create(leaps.objFishPfrefab, 3));
        }).GameObject;
    }
}
