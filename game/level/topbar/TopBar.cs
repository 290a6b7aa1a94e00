namespace Talmoria;

/// <summary>The strip above a running level: its goal, its guests or time, its rule.</summary>
public sealed partial class TopBar : Component
{
    private static Instance<TopBar> present;

    public Image? iconCoins;
    public Image? IconTypeLevel;
    public Image? iconFinish;
    public Label? txtCUS_NUM;

    /// <summary>Tells which rule was broken.</summary>
    public Label? NoteIsfinish;

    public SoundSource? soundStartLevel;
    public LEVEL_TYPE levelType;

    /// <summary>The rule's icon grows.</summary>
    public Tween tween;

    public static TopBar? instance => present.Value;

    /// <summary>Puts the bar into the scene of a level.</summary>
    public static TopBar AddTo(GameObject canvas) => new GameObject("TopBar", canvas).Add<TopBar>();

    public void showTimeCusLevel() { }

    /// <summary>Shows the seconds that are left.</summary>
    public void ConvertIntToTime(int time) { }

    public void ShowCloseCus(bool isActive) { }

    public void ShowTimeUp(bool isActive) { }

    /// <summary>Shows that the rule was broken.</summary>
    public void RotateIfinish() { }

    /// <summary>A dish was served: the combo goes on.</summary>
    public void UpdateClockCombo(CustomerObject cus, Vector2 enpos) { }

    protected override void OnEnable() => present.Set(this);

    protected override void OnDisable() => present.Clear(this);
}
