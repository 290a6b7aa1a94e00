namespace Talmoria;

/// <summary>Shows the same progress as another display.</summary>
public sealed class UpdateProgress : Component
{
    /// <summary>The display that is copied.</summary>
    public Image imgProgress1 { get; set; } = null!;

    public Label txtTexprogress1 { get; set; } = null!;

    public ProgressBar progressBar { get; set; } = null!;

    public Label txtTexprogress { get; set; } = null!;

    protected override void OnEnable() => (progressBar.Value, txtTexprogress.Text) = (0, "0%");

    protected override void OnFrame() => (progressBar.Value, txtTexprogress.Text) = (imgProgress1.FillAmount, txtTexprogress1.Text);
}
