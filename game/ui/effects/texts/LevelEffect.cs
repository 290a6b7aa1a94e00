using System.Globalization;

namespace Talmoria;

/// <summary>The number of a level that has just opened; once it is shown it falls onto the level, which then opens its look.</summary>
public sealed class LevelEffect : Component
{
    private const float Height = 100;
    private const float Drop = 70;

    public Label txtLevel = null!;

    private DragSelectLevel level = null!;

    /// <summary>A number above a level, still hidden.</summary>
    public static GameObject Create(DragSelectLevel level)
    {
        var badge = level.GameObject.Picture("map/marker_new", 0, Height + Drop).GameObject;
        badge.SetActive(false);
        badge.Pivot = new Vector2(0.5f, 0);
        badge.Add<LevelEffect>(effect => (effect.level, effect.txtLevel) = (level, badge.Text("", 0, 10, 60, 40, 28, "Ink"))).SetText(level.idLevel.ToString(CultureInfo.InvariantCulture));
        return badge;
    }

    public void SetText(string str) => txtLevel.Text = str;

    protected override void OnEnable() => GameObject.TweenLocalY(Height - Drop, 0.3f).Ease(Ease.InQuad).OnDone(() =>
    {
        level.UILevelWhenUnlockDone();
        GameObject.TweenScale(0, 0.25f).Delay(0.4f).OnDone(GameObject.Destroy);
    });
}
