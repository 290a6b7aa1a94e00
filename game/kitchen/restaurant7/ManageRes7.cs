/*
 * Assembles the kitchen of restaurant 7 in one template method: the res7 bundle is loaded before
 * the builder runs, and the callback sets the juice type and adds two items to
 * LstItemClickHelpingHand.
 */
namespace Talmoria;

/// <summary>The kitchen of the grill house.</summary>
public sealed class ManageRes7 : ManageRestarant
{
    private const int Juice = 8;
    private const int Fruit = 15;

    [Template("Restaurant7")]
    private static GameObject Restaurant7()
    {
        Bundles.Load("res7");
        return new KitchenBuilder<ManageRes7, ItemClickRes7, ClockRes7, StorageRes7>(7).Build(static (kitchen, _) =>
        {
            kitchen.typeJuice = TypeJuice.Type3;
            kitchen.LstItemClickHelpingHand.AddRange([kitchen.LstItemClick[Juice], kitchen.LstItemClick[Fruit]]);
        });
    }
}
