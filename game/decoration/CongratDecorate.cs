namespace Talmoria;

/// <summary>Celebrates an area in which everything is built.</summary>
public sealed class CongratDecorate : PopupBase
{
    private Image place = null!;

    public override NamePopups GetNamePopup() => NamePopups.CongratDecorate;

    protected override void OnEnable()
    {
        place.PictureName = $"deco/card_area{DecorateController.Instance?.IDDecorate ?? 1}";
        AudioManage.instance.PlayGameWin();
        EffectController.ShootConfetti(GameObject);
    }

    [Template("Prefabs/CongratDecorate")]
    private static GameObject Build() => Popup.Window<CongratDecorate>("CongratDecorate", 620, 510, static (window, popup) =>
    {
        window.Panel.Picture("ui/panel/light_burst", 0, 0, 1100).GameObject.Add<Turning>().GameObject.Index = 0;
        window.Title("Congrat", Tone.Green);
        window.Close(popup.Hide);
        popup.place = window.Panel.Picture("deco/card_area1", 0, 62, 380);
        window.Panel.Term("MissionNew/AreaComplete", 0, -106, 520, 66, 26);
        window.PopIn(popup.place, window.Panel.WideButton("F10", 0, -186, 200, click: Kit.Closing(popup.Hide)));
    });
}
