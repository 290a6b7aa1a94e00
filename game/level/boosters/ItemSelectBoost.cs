/*
 * Lets the player choose one booster to ask for. A click clears the marks of all items in the
 * controller's list, which may include this one, so its own mark is set last.
 */
namespace Talmoria;

/// <summary>A booster that a player can ask the team for.</summary>
public sealed class ItemSelectBoost : Component
{
    public int idBoost;
    public Button btnBoost = null!;
    public GameObject objCheck = null!;

    public void SelectBoost()
    {
        AudioManage.instance.PlayButtonNormalClick();
        foreach (var item in AskBoostController.Instance?.lstItemBoost ?? []) item.DisSelect();
        AskBoostController.id_boost_select = idBoost;
        objCheck.SetActive(true);
    }

    public void DisSelect() => objCheck.SetActive(false);

    protected override void OnStart() => btnBoost.Click = SelectBoost;
}
