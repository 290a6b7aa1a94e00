/*
 * Builds a popup with one row for each booster in Shown, in the order of that array from the top
 * down. The rows get only their type here; ItemBoostInfor looks up picture and text when it is
 * enabled.
 */
namespace Talmoria;

/// <summary>Tells what the boosters do: those that can be taken into a level, then those beside the guests.</summary>
public sealed class InforBoost : PopupBase
{
    private static readonly REWARD_TYPE[] Shown =
    [
        REWARD_TYPE.SupperCook, REWARD_TYPE.DoubleCoins, REWARD_TYPE.FastDozadud, REWARD_TYPE.EasyCombo,
        REWARD_TYPE.HelpingHand, REWARD_TYPE.Cupcake, REWARD_TYPE.Patiance, REWARD_TYPE.FastServe,
    ];

    private static Instance<InforBoost> instance;

    public static InforBoost? Instance => instance.Value;

    public Button btnClose { get; set; } = null!;

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
    }

    [Template("Prefabs/InforBoost")]
    private static GameObject Build() => Popup.Window<InforBoost>("InforBoost", 700, 560, (window, info) =>
    {
        window.Title("IAPSeasonPass/Boost");
        window.Face("boosters", 180);
        info.btnClose = window.Close(info.Hide);
        // Rows lie 60 apart and are 56 high: the first at 204, the eighth at 204 - 7 * 60 = -216.
        for (var i = 0; i < Shown.Length; i++)
        {
            var text = window.Panel.Row("ui/boost/boost_1", "", 0, 204 - i * 60, 620, 56);
            var row = text.GameObject.Parent!;
            row.Add<ItemBoostInfor>(item =>
            {
                // Reads i inside the callback, and the loop has one i for all rows, so Add must
                // run this before i moves on.
                item.SetType(Shown[i]);
                item.imgIcon = row.Children[0].Get<Image>()!;
                item.txtcontent = text;
            });
        }
    });
}
