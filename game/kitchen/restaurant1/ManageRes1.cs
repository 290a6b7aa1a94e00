/*
 * Sets up the donut shop's kitchen and arranges its ovens. Restaurant1 builds the object from its
 * template, gives the plates their dishes and keeps the two housings. Whenever the kitchen is
 * enabled, unlockBep chooses the housing and the oven positions by the upgrade level.
 */
namespace Talmoria;

/// <summary>The kitchen of the donut shop.</summary>
public sealed class ManageRes1 : ManageRestarant
{
    /// <summary>The housing of two ovens.</summary>
    public GameObject? objPan1;

    /// <summary>The housing of four ovens.</summary>
    public GameObject? objPan2;

    /// <summary>Puts the ovens where the windows of their housing are.</summary>
    public void unlockBep()
    {
        // Positions are in pixels, which Place divides by PixelsPerUnit. These two suit the
        // housing of two ovens; from level 2 on they are replaced below.
        Place(0, 348, -26);
        Place(1, 468, -22);
        objPan1?.SetActive(true);
        if (GameSetting.Pan_Donut_Up < 2) return;
        LstPan1[2].SetActive(true);
        Place(0, 361, -24);
        LstPan1[3].SetActive(true);
        Place(1, 482, -20);
        LstPan1[0].SetActive(false);
        Place(2, 329, 56);
        objPan1?.SetActive(false);
        objPan2?.SetActive(true);
        Place(3, 450, 60);
    }

    protected override void OnEnable()
    {
        // Comes before the base class does its own enabling, which thus finds the ovens in place.
        unlockBep();
        base.OnEnable();
    }

    [Template("Prefab/Restaurant/Restaurant1")]
    private static GameObject Restaurant1()
    {
        Bundles.Load("res1");
        return new KitchenBuilder<ManageRes1, ItemClickDonut, ClockRes1, StorageRes1>(1).Build(static (kitchen, parts) =>
        {
            kitchen.typeJuice = TypeJuice.Type2;
            kitchen.LstItemClickHelpingHand.Add(kitchen.LstItemClick[0]);
            (kitchen.objPan1, kitchen.objPan2) = (parts["machine1"], parts["machine2"]);
            foreach (var plate in kitchen.lstStorage)
            {
                // The plain donut stays with its plate: StorageRes1 changes the dish through
                // _configFood instead of making a new object.
                var dish = ConfigFoodRes1.Create(IDFOOD.ID2, false);
                dish.SetParent(plate._parentFood.Find("dish"));
                plate._configFood = dish.Get<ConfigFoodBase>();
            }
        });
    }

    private void Place(int oven, float x, float y) => LstPan1[oven].LocalPosition = new Vector2(x, y) / Picture.PixelsPerUnit;
}
