namespace Talmoria;

/// <summary>Something that the win has brought: it pops up and counts to its number. Once it has shown its final number it stays at that.</summary>
public sealed class WinNumber : Component
{
    private const float CountTime = 0.2f;

    public CanvasGroup Fade = null!;
    public Image Icon = null!;
    public Label Text = null!;

    /// <summary>Shine when it pops up.</summary>
    public Effect[] Lights = [];

    public Action Sound = AudioManage.instance.PlayClickCoin;

    private string sign = "";
    private int counted;
    private bool isFinal;

    /// <summary>What it counts to in the end.</summary>
    public int Value { get; set; }

    public bool IsShown => GameObject.ActiveSelf;

    public static WinNumber AddTo(GameObject place, Image icon, Label text, string sign = "") =>
        place.Add<WinNumber>(number => (number.Fade, number.Icon, number.Text, number.sign) = (place.Add<CanvasGroup>(), icon, text, sign));

    /// <summary>Waits to pop up, if there is something to show.</summary>
    public void Prepare(bool isShown, int value)
    {
        Value = value;
        GameObject.LocalScale = Vector2.Zero;
        GameObject.SetActive(isShown);
    }

    /// <summary>Grows from nothing past its size.</summary>
    public void Pop(float pace, Action? done = null)
    {
        Fade.Alpha = 0;
        Fade.TweenAlpha(1, 0.5f * pace);
        foreach (var light in Lights) light.Play();
        GameObject.TweenScale(1.1f, 0.4f * pace).OnDone(() =>
        {
            var rest = GameObject.TweenScale(1, 0.2f * pace);
            if (done != null) rest.OnDone(done);
        });
    }

    /// <summary>Counts on to a number.</summary>
    public void CountTo(int number, Action? done = null)
    {
        if (isFinal) return;
        var run = Text.GameObject.TweenInt(counted, number, CountTime, Show).RealTime();
        counted = number;
        if (done != null) run.OnDone(done);
    }

    /// <summary>Shows a number without counting.</summary>
    public void Set(int number) => Show(counted = number);

    /// <summary>Whoever goes on early still sees all that was won.</summary>
    public void Finish()
    {
        isFinal = true;
        Tweens.KillAll(GameObject);
        Tweens.KillAll(Text.GameObject);
        (Fade.Alpha, GameObject.LocalScale) = (1, Vector2.One);
        Show(Value);
    }

    private void Show(int number) => Text.Text = $"{sign}{number}";
}
