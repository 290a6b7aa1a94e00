namespace Talmoria;

/// <summary>The stars of the level fall into their places above the board. Each landing has its own light and a higher tone than the one before it.</summary>
public sealed class WinStars : Component
{
    private const float Height = 69;

    /// <summary>The stars themselves.</summary>
    public Rig ParStarRange = null!;

    public List<Effect> EffectStar = [];

    private GameObject landings = null!;

    public static WinStars AddTo(GameObject results)
    {
        var root = results.Area("Stars", GameWin.BoardX, Height, 0, 0);
        return root.Add<WinStars>(stars =>
        {
            stars.ParStarRange = root.Add<Rig>(rig => (rig.DataName, rig.Passed) = ("rigs/stars", stars.Land));
            for (var star = 0; star < GameConstan.MostStars; star++) stars.EffectStar.Add(root.Area("Shine", 0, 0, 0, 0).Still("star_shine"));
            stars.landings = results.Area("Landings", 0, 0, 0, 0);
            root.SetActive(false);
        });
    }

    /// <summary>Lets as many stars fall as the level has now.</summary>
    public void Drop(int stars)
    {
        GameObject.SetActive(true);
        ParStarRange.SetAnimation($"stars_{stars}", false);
    }

    private void Land(string landing)
    {
        if (!int.TryParse(landing[^1..], out var star)) return;
        var place = ParStarRange.PlaceOf($"star_{star}").Translation;
        Effects.Play("star_landed", GameObject.ToCanvas(place), landings);
        AudioManage.instance.PlayComboSound(2 * star);
        var shine = EffectStar[star - 1];
        shine.GameObject.LocalPosition = place;
        shine.GameObject.SetActive(true);
        shine.Play();
    }
}
