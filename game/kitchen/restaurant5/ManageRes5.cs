/*
 * Assembles the kitchen of restaurant 5 in one template method: the res5 bundle is loaded first,
 * then the builder makes the parts, and its callback adds two tap items to
 * LstItemClickHelpingHand.
 */
namespace Talmoria;

/// <summary>The kitchen of the bistro.</summary>
public sealed class ManageRes5 : ManageRestarant
{
    private const int Juice = 7;
    private const int Macarons = 14;

    [Template("Restaurant5")]
    private static GameObject Restaurant5()
    {
        Bundles.Load("res5");
        return new KitchenBuilder<ManageRes5, ItemClickRes5, ClockRes5, StorageRes5>(5).Build(static (kitchen, _) =>
        {
            kitchen.typeJuice = TypeJuice.Type2;
            kitchen.LstItemClickHelpingHand.AddRange([kitchen.LstItemClick[Juice], kitchen.LstItemClick[Macarons]]);
        });
    }
}
